import type { Service } from '../http';

/** Takes reports of trouble, which `/__requests` then shows. */
export const capture: Service = ({ method }) => (method === 'POST' ? { status: 204 } : undefined);
