import { logError } from '@plovista/core/log/developerLog';
import { readPatiently } from '@plovista/core/state/readPatiently';
import { storage } from '@plovista/platform/storage';

export async function storeData(key: string, value: string): Promise<void> {
  try {
    await storage.set(key, value);
  } catch (error) {
    logError('Error storing data', error);
  }
}

/** Nothing for a key that is missing or can't be read. */
export async function getData(key: string): Promise<string | undefined> {
  try {
    return (await readPatiently(() => storage.get(key))) ?? undefined;
  } catch (error) {
    logError('Error retrieving data', error);
    return undefined;
  }
}

export async function removeData(key: string): Promise<void> {
  try {
    await storage.remove(key);
  } catch (error) {
    logError('Error removing data', error);
  }
}

/** By these the service knows whose list is meant. All three come from one registration. */
export async function readSession() {
  const [regid, sessionid, lid] = await Promise.all(['regid', 'sessionid', 'lid'].map(getData));
  return { regid, sessionid, lid };
}

export const hasSession = async (): Promise<boolean> => Object.values(await readSession()).every(Boolean);

/** Whose session it is, if a customer's. Those of earlier versions don't say. */
const ownerKey = 'wishlistOwner';

export const readOwner = (): Promise<string | undefined> => getData(ownerKey);
export const storeOwner = (customer: string | null): Promise<void> =>
  customer ? storeData(ownerKey, customer) : removeData(ownerKey);

/** The ids go first: of a session that is only half forgotten, nobody must take what is left for a guest's. */
export async function forgetSession(): Promise<void> {
  for (const key of ['lid', 'sessionid', 'regid', ownerKey]) await removeData(key);
}
