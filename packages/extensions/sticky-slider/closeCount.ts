import { toInteger } from '@plovista/core/appSettings/readers';
import { storage } from '@plovista/platform/storage';

const readCount = async () => toInteger(await storage.get('hiddenCount')) || 0;

/** How often the shopper has closed one of these messages. New ones start at zero. */
export async function countCloses(contentKey: string): Promise<number> {
  if ((await storage.get('contentKey')) === contentKey) return readCount();
  await storage.setAll({ hiddenCount: '0', contentKey });
  return 0;
}

export async function addClose(): Promise<number> {
  const count = (await readCount()) + 1;
  await storage.set('hiddenCount', String(count));
  return count;
}
