import { logError } from '@plovista/core/log/developerLog';
import type { ActionRecord } from '@plovista/core/types';
import { isRecord } from '@plovista/platform/isRecord';

/** Each logs somebody in with what it brings, and whoever holds the phone loses login and bag to them. */
const logins: unknown[] = ['LOGIN_USER', 'LOGIN_USER_MULTIPASS', 'REGISTER_USER', 'ZIVEVE_UPDATE_USER'];

/**
 * The action in the JSON of a push message, without the logins in it: nobody but the shopper says who they are. That also
 * holds for a button on a page or an alert that the message brings.
 */
export function readPushedAction(text: string): ActionRecord | undefined {
  return JSON.parse(text, (_key, value: unknown) => {
    if (!isRecord(value) || !(logins.includes(value.action) || logins.includes(value.type))) return value;
    logError('A push message can log nobody in');
    return undefined;
  });
}
