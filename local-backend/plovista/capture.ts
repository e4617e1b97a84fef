import { routes } from '../http';

/** Takes reports of trouble, which `/__requests` then shows. */
export const capture = routes({ 'POST /': () => ({ status: 204 }) });
