import { valueAt } from '@plovista/core/dataSources/values';
import { logError } from '@plovista/core/log/developerLog';
import { getUser } from '@plovista/core/services/user';
import { appStorageApi, type StoredCustomer } from '@plovista/core/state/appStorage';
import { inTurn } from '@plovista/platform/inTurn';
import { randomUuid } from '@plovista/platform/uuid';
import { numericId } from '@plovista/shopify/data/format/shopifyId';
import { fetchWishlist } from './fetchWishlist';
import { beginList, isListUnread, leaveList, savedItems } from './savedItems';
import { forgetSession, hasSession, readOwner, removeData, storeData, storeOwner } from './sessionIds';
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
    isListUnread.set(true);
    return error;
  }
}

type Shopper = StoredCustomer | null | undefined;

/** Whose session it is: a customer's, or nobody's who has an account. Unknown at first, and after a failure. */
let owner: string | null | undefined;

const emailOf = (shopper: Shopper) => (shopper?.email ? String(shopper.email) : null);

/** The name by which a session is a customer's; nothing for a guest. Who logs in by phone may have no e-mail. */
const ownerOf = (shopper: Shopper) => emailOf(shopper) ?? (numericId(shopper?.id) || null);

/**
 * The session on the phone is this shopper's from now on, unless it was another customer's. That happens when the app has
 * ended before a logout was through.
 */
async function takeOver(shopper: Shopper): Promise<void> {
  const own = ownerOf(shopper);
  const before = await readOwner();
  // Whose login has run out keeps the phone. Without an e-mail, their list could never be found again.
  const { formerCustomerId } = appStorageApi().getState();
  if (!own && before && before === numericId(formerCustomerId)) return;
  if (before && before !== own) await forgetSession();
  await storeOwner(own);
}

/** A customer is known by e-mail, everyone else by a number that their phone makes up. */
export async function beginSession(shopper: Shopper): Promise<void> {
  const useremail = emailOf(shopper);
  owner = ownerOf(shopper);
  await takeOver(shopper);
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
    const own = ownerOf(shopper);
    const isOthers = own && own !== owner;
    if (isOthers || !(await hasSession())) await beginSession(shopper);
    return work();
  });

/** Reads a list that was asked for in vain. */
export const readListAgain = (): Promise<void> =>
  onList(async () => {
    // Who had to be registered has it by now.
    if (isListUnread.get()) await fetchWishlist();
  });

/** For each start: shows the list of the session that is on the phone. */
export const resumeSession = (shopper?: Shopper): Promise<void> =>
  inSession(async () => {
    await takeOver(shopper);
    void fetchWishlist();
  });

/** For each start and each login: customers get a new session, a guest's phone keeps the one that it has. */
export async function isSyncRegId(shopper?: Shopper): Promise<void> {
  owner = ownerOf(shopper) ?? owner;
  void inSession(async () => {
    await takeOver(shopper);
    if (emailOf(shopper) || !(await hasSession())) await beginSession(shopper);
  });
}

/** For a login, which its report and the app storage both tell of: one of them is enough. */
export function welcome(shopper: Shopper): void {
  const own = ownerOf(shopper);
  if (own && own !== owner) void isSyncRegId(shopper);
}

/** Not every way into the app reports a login, but each leaves its customer in the app storage. */
export const followCustomer = () =>
  appStorageApi().subscribe(({ user }, before) => {
    if (ownerOf(user) !== ownerOf(before.user)) welcome(user);
  });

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
