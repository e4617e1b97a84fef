import { isEmpty, valueAt } from '@plovista/core/dataSources/values';
import { getUser } from '@plovista/core/services/user';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { isRecord } from '@plovista/platform/isRecord';
import { quietly } from '@plovista/platform/quietly';
import { storage } from '@plovista/platform/storage';
import { numericId } from '../format/shopifyId';

/** What the shop has told of collections, the newest last, and whom: what one has seen never shows to the next. */
interface Kept {
  seenBy?: string;
  answers: unknown[];
}

const storageKey = 'known-collections';
const most = 30;
let kept: Kept = { answers: [] };

function shopper(): string {
  const { language, country } = appStorageApi().getState();
  return JSON.stringify([getUser()?.id, language, country]);
}

const answersForShopper = () => (kept.seenBy === shopper() ? kept.answers : []);

const isOf = (id: unknown, handle: unknown) => (answer: unknown) =>
  isEmpty(id)
    ? valueAt(answer, 'collection.handle') === handle
    : numericId(valueAt(answer, 'collection.id')) === numericId(id);

/** Call it once, as the app starts. */
export const restoreCollections = (): void =>
  void quietly(async () => {
    const stored: unknown = JSON.parse((await storage.get(storageKey)) ?? 'null');
    if (!isRecord(stored) || !Array.isArray(stored.answers) || kept.seenBy) return;
    kept = { seenBy: String(stored.seenBy), answers: stored.answers };
  });

/** Keeps what a collection's page was answered for the next visit. */
export function keepCollection(answer: unknown): void {
  const id = valueAt(answer, 'collection.id');
  if (isEmpty(id)) return;
  const isSame = isOf(id, undefined);
  const others = answersForShopper().filter((other) => !isSame(other));
  kept = { seenBy: shopper(), answers: [...others, answer].slice(-most) };
  void quietly(() => storage.set(storageKey, JSON.stringify(kept)));
}

export function knownCollection(params: unknown): unknown {
  const { collectionId, collectionHandle } = isRecord(params) ? params : {};
  if (isEmpty(collectionId) && isEmpty(collectionHandle)) return undefined;
  return answersForShopper().find(isOf(collectionId, collectionHandle));
}
