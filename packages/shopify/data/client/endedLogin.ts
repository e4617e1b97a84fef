import { handleAction } from '@plovista/app/actions/handleAction';
import { valueAt } from '@plovista/core/dataSources/values';
import { readOnce } from '@plovista/core/services/sharedReads';
import { getUser, isLoggedIn } from '@plovista/core/services/user';
import { toList } from '@plovista/core/template/toList';
import { isRecord } from '@plovista/platform/isRecord';
import { sessionExpired } from '../format/failureText';
import type { GraphQLBody } from './operation';
import type { GraphQLResult } from './response';

/** A renewal that the shop refuses ends the login on this phone, too. Tells whether it did. */
async function endLogin(accessToken: string): Promise<boolean> {
  if (getUser()?.accessToken !== accessToken) return false;
  await handleAction({ action: 'CHECK_LOGIN_EXPIRED' });
  if (isLoggedIn()) return false;
  await handleAction({ action: 'SHOW_MESSAGE', params: { title: sessionExpired } });
  return true;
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

const isCustomerMissing = ({ data }: GraphQLResult<unknown>) => valueAt(data, 'customer') === null;

/** Whether the shop gives no answer about the customer whom it was asked about. */
export const isCustomerUnknown = (request: GraphQLBody, answer: GraphQLResult<unknown>): boolean =>
  sentToken(request) !== '' && (isCustomerMissing(answer) || refusalsOfToken(answer).length > 0);

/**
 * Follows such an answer. A change that was refused says why in its message. An answer without the customer tells nothing
 * of what they have, and this gives the failure that it is.
 */
export async function followUnknown(
  request: GraphQLBody,
  answer: GraphQLResult<unknown>,
): Promise<Error | undefined> {
  const isMissing = isCustomerMissing(answer);
  if (isMissing && answer.errors?.length) return new Error(answer.errors[0]?.message);
  const accessToken = sentToken(request);
  // The parts of a screen learn of it one after the other.
  await readOnce({ key: `end of ${accessToken}`, read: () => endLogin(accessToken), isGood: Boolean });
  for (const refusal of refusalsOfToken(answer)) refusal.message = sessionExpired;
  return isMissing ? new Error(sessionExpired) : undefined;
}
