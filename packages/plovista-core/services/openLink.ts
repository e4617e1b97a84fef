import { openUrl } from '@plovista/platform/links';
import { logError } from '../log/developerLog';

/** Opens an address in the app that calls, writes, chats or browses. Nobody waits for it. */
export const openLink = (url: string): void =>
  void openUrl(url).catch((error) => logError('An error occurred', error));
