import { reloadAppAsync } from 'expo';
import { noteLaunchLink } from './launchLink';

/** Starts the app anew, as after it was closed; a browser loads the page again. */
export async function restartApp(): Promise<void> {
  await noteLaunchLink().catch(() => {});
  await reloadAppAsync('The app asked for it');
}
