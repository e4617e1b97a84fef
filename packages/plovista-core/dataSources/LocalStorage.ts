/*
 * Edits one stored record of items per key and afterwards sets the count from the record that the
 * store hands back, so the number describes what was stored.
 */
import { simpleLocalStore } from '@plovista/platform/simpleLocalStore';
import { appStorageApi } from '../state/appStorage';

type Items = Record<string, unknown>;

/** Keeps items by id on the phone, and their number in the app storage, where badges read it. */
export class LocalStorage {
  private readonly key: string;

  constructor({ key = '' }: { key?: string }) {
    this.key = key;
  }

  saveItem({ id, item }: { id: string; item: unknown }): Promise<Items> {
    return this.change((items) => ({ ...items, [id]: item }));
  }

  removeItem({ id }: { id: string }): Promise<Items> {
    // An id that is not there leaves the items as they were.
    return this.change(({ [id]: _, ...others }) => others);
  }

  async deleteAllItems(): Promise<void> {
    await simpleLocalStore.delete(this.key);
    setCount(0);
  }

  async allItems(): Promise<unknown[]> {
    // Ids that are whole numbers come first, in ascending order: saved as "7", then "3", they are
    // listed as 3, 7.
    return Object.values((await simpleLocalStore.get<Items>(this.key)) ?? {});
  }

  private async change(edit: (items: Items) => Items): Promise<Items> {
    const items = await simpleLocalStore.change<Items>(this.key, (stored) => edit(stored ?? {}));
    setCount(Object.keys(items).length);
    return items;
  }
}

const setCount = (count: number) => appStorageApi().setState({ saved_items_count: count });
