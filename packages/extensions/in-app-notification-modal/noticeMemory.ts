import { toInteger } from '@plovista/core/appSettings/readers';
import { storage } from '@plovista/platform/storage';

/** Each notice has keys of its own, so a new one starts afresh. */
const keysOf = (contentKey: unknown) => {
  const notice = contentKey || 'theKey';
  return { closed: `modalClosed${notice}`, reloads: `reloads${notice}`, userAction: `userAction${notice}` };
};

/** Whether the notice shows this time. A time for which it has been put off is counted. */
export async function isDue(contentKey: unknown, remindCount: unknown): Promise<boolean> {
  const { closed, reloads, userAction } = keysOf(contentKey);
  if ((await storage.get(closed)) !== null) return false;
  const count = toInteger(await storage.get(reloads)) || 0;
  if ((await storage.get(userAction)) === 'remindLater' && count < toInteger(remindCount)) {
    await storage.set(reloads, String(count + 1));
    return false;
  }
  await storage.set(reloads, '0');
  await storage.remove(userAction);
  return true;
}

/** For good. */
export async function closeNotice(contentKey: unknown): Promise<void> {
  const { closed, userAction } = keysOf(contentKey);
  await storage.set(closed, 'true');
  await storage.remove(userAction);
}

export const putNoticeOff = (contentKey: unknown): Promise<void> =>
  storage.set(keysOf(contentKey).userAction, 'remindLater');
