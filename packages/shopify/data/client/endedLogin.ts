import { handleAction } from '@plovista/app/actions/handleAction';
import { showsHome } from '@plovista/app/navigation/homeCondition';
import { navigationRef } from '@plovista/app/navigation/navigationRef';
import { valueAt } from '@plovista/core/dataSources/values';
import { readOnce } from '@plovista/core/services/sharedReads';
import { getUser, isLoggedIn } from '@plovista/core/services/user';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { toList } from '@plovista/core/template/toList';
import { isRecent } from '@plovista/platform/isRecent';
import { isRecord } from '@plovista/platform/isRecord';
import { sessionExpired } from '../format/failureText';
import type { GraphQLBody } from './operation';
import type { GraphQLResult } from './response';

/** Milliseconds. A shop that renews a login and still doesn't know it would be asked without end. */
const renewalPause = 60_000;

let renewedAt = 0;

/** A renewal that the shop refuses ends the login on this phone, too. Tells whether it did. */
async function endLogin(accessToken: string): Promise<boolean> {
  if (getUser()?.accessToken === accessToken) {
    if (isRecent(renewedAt, renewalPause)) return false;
    await handleAction({ action: 'CHECK_LOGIN_EXPIRED' });
    if (isLoggedIn() && getUser()?.accessToken !== accessToken) renewedAt = Date.now();
  }
  // Who has logged out by now needs no word of it. Another renewal may have ended the login meanwhile, and is silent.
  if (isLoggedIn() || !appStorageApi().getState().formerCustomerId) return false;
  await handleAction({ action: 'SHOW_MESSAGE', params: { title: sessionExpired } });
  return true;
}

/**
 * Over the page on which the shopper has asked for the change. It stays as it is, and their login leads back to it. Where one
 * has to be logged in, the login shows already.
 */
export async function askForLogin(): Promise<void> {
  if (!showsHome(appStorageApi().getState())) return;
  const { formerCustomerId: customerId } = appStorageApi().getState();
  const params = navigationRef.current?.getCurrentRoute();
  const redirectAction = { action: 'NAVIGATE_SCREEN', customerId, params };
  await handleAction({ action: 'OPEN_LOGIN_PAGE', params: { redirectAction } });
}

/** Whoever asks about a customer, or for a change of one, sends their access token. Guests have none. */
const sentToken = ({ variables = {} }: GraphQLBody): string =>
  String(Object.entries(variables).find(([name]) => /accessToken$/i.test(name))?.[1] ?? '');

interface Refusal {
  field?: string[] | null;
  message: string;
}

const refusalsOfToken = ({ data }: GraphQLResult<unknown>): Refusal[] =>
  Object.values(isRecord(data) ? data : {})
    .flatMap((payload) => (isRecord(payload) ? toList(payload.customerUserErrors as Refusal[]) : []))
    .filter(({ field }) => field?.includes('customerAccessToken'));

/**
 * Looks whether the shop still knows the customer whom a request was about, and if not, ends the login here, too. A change
 * that was refused for that says so in its message. An answer without the customer tells nothing of what they have: this
 * gives the failure that it is.
 */
export async function checkLogin(
  request: GraphQLBody,
  answer: GraphQLResult<unknown>,
): Promise<Error | undefined> {
  const accessToken = sentToken(request);
  const isMissing = valueAt(answer.data, 'customer') === null;
  const refusals = refusalsOfToken(answer);
  if (!accessToken || (!isMissing && refusals.length === 0)) return undefined;
  if (isMissing && answer.errors?.length) return new Error(answer.errors[0]?.message);

  // The parts of a screen learn of it one after the other.
  const end = { key: `end of ${accessToken}`, read: () => endLogin(accessToken), isGood: Boolean };
  const hasEnded = await readOnce(end);
  if (hasEnded && refusals.length > 0)
    await readOnce({ key: `login after ${accessToken}`, read: askForLogin });
  for (const refusal of refusals) refusal.message = sessionExpired;
  return isMissing ? new Error(sessionExpired) : undefined;
}
