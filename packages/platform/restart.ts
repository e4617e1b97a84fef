import { reloadAppAsync } from 'expo';

/** Starts the app anew, as after it was closed; a browser loads the page again. */
export const restartApp = (): Promise<void> => reloadAppAsync('The app asked for it');
