import { valueAt } from '@plovista/core/dataSources/values';
import { logError } from '@plovista/core/log/developerLog';
import { getUser } from '@plovista/core/services/user';
import type { StoredCustomer } from '@plovista/core/state/appStorage';
import { inTurn } from '@plovista/platform/inTurn';
import { randomUuid } from '@plovista/platform/uuid';
import { fetchWishlist } from './fetchWishlist';
import { beginList, leaveList, savedItems } from './savedItems';
import { forgetSession, hasSession, removeData, storeData } from './sessionIds';
import { formOf, postToLists, register } from './wishlistService';

function idIn(answer: unknown, name: string): string {
  const id = valueAt(answer, name);
  if (!id) throw new Error(`The wishlist service gave no ${name}`);
  return String(id);
}

/** Gives a registered shopper their list. Until there is one, the phone keeps the earlier session. */
export async function createList(ids: { regid: string; sessionid: string }): Promise<unknown> {
  try {
    const form = formOf({ ...ids, lname: 'My Wishlist' });
    const answer = await postToLists('create', form, { 'user-agent': 'mobileApp' });
    const session = { ...ids, lid: idIn(answer, 'lid') };
    for (const [key, id] of Object.entries(session)) await storeData(key, id);
    return answer;
  } catch (error) {
    return error;
  }
}

/** Makes a shopper known to the service, and reads their list. */
export async function generateRegId(form: string): Promise<unknown> {
  try {
    const answer = await register(form);
    const list = await createList({ regid: idIn(answer, 'regid'), sessionid: idIn(answer, 'sessionid') });
    if (list instanceof Error) throw list;
    await fetchWishlist();
    return answer;
  } catch (error) {
    logError('The wishlist service did not register the shopper', error);
    return error;
  }
}

type Shopper = StoredCustomer | null | undefined;

/** Whose session it is: a customer's, by e-mail, or nobody's who has an account. Unknown at first, and after a failure. */
let owner: string | null | undefined;

const emailOf = (shopper: Shopper) => (shopper?.email ? String(shopper.email) : null);

/** A customer is known by e-mail, everyone else by a number that their phone makes up. */
export async function beginSession(shopper: Shopper): Promise<void> {
  const useremail = emailOf(shopper);
  owner = useremail;
  const known = useremail ? { useremail } : { uuid: randomUuid() };
  const answer = await generateRegId(formOf({ ...known, useragenttype: 'mobileApp' }));
  if (answer instanceof Error) owner = undefined;
}

/**
 * What changes the session or the list waits for what came before it. So a product that is saved while a shopper is
 * being registered goes to the list that they get, and the ids on the phone all come from one registration.
 */
export const inSession = <T>(work: () => Promise<T>): Promise<T> => inTurn('wishlist-plus', work);

/** For work on the shopper's list: registers first whom an earlier failure has left without one. */
export const onList = <T>(work: () => Promise<T>): Promise<T> =>
  inSession(async () => {
    const shopper = getUser();
    const isOthers = shopper?.email && emailOf(shopper) !== owner;
    if (isOthers || !(await hasSession())) await beginSession(shopper);
    return work();
  });

/** For each start and each login: customers get a new session, a guest's phone keeps the one that it has. */
export async function isSyncRegId(shopper?: Shopper): Promise<void> {
  const email = emailOf(shopper);
  if (email) owner = email;
  void inSession(async () => {
    if (email || !(await hasSession())) await beginSession(shopper);
  });
}

/** The list goes with its customer, and the next shopper gets one of their own. One logout may be told of twice. */
export async function endSession(): Promise<void> {
  if (owner === null && savedItems().length === 0) return;
  owner = null;
  leaveList();
  await inSession(async () => {
    await forgetSession();
    beginList();
    await beginSession(null);
  });
  await removeData('wishlistData');
}
