type Items = Record<string, unknown>;

const resources: Record<string, Items> = {};
const maping: Record<string, Record<string, Record<string, string | null | undefined>>> = {};

interface ItemAddress {
  type: string;
  key: string;
}

interface MappedAddress {
  type: string;
  maping_key: string;
  mapKey: string;
}

/** Fetched resources by type and key, in memory, with lookups by a second key such as a product's handle. */
export const resourceStore = {
  getItem<T = unknown>({ type, key, defaultValue = false }: ItemAddress & { defaultValue?: unknown }): T {
    return (resources[type]?.[key] || defaultValue) as T;
  },

  setItem({ type, key, value }: ItemAddress & { value: unknown }): void {
    const items = resources[type] ?? {};
    items[key] = value;
    resources[type] = items;
  },

  removeItem({ type, key }: ItemAddress): void {
    const items = resources[type];
    if (items?.[key]) delete items[key];
  },

  clearByType({ type }: { type: string }): void {
    if (resources[type]) resources[type] = {};
  },

  getAll: ({ type }: { type: string }): Items => resources[type] ?? {},

  /** A target of nothing records that the mapped key is known to lead nowhere. */
  setMaping({
    type,
    maping_key,
    mapKey,
    targetObjectId,
  }: MappedAddress & { targetObjectId: string | null | undefined }): void {
    const byKey = maping[type] ?? {};
    byKey[maping_key] = { ...byKey[maping_key], [mapKey]: targetObjectId };
    maping[type] = byKey;
  },

  /** The item; null where the key is known to lead nowhere; false where nothing is known. */
  getMapedObject<T = unknown>({ type, maping_key, mapKey }: MappedAddress): T | null | false {
    const targets = maping[type]?.[maping_key];
    if (!targets || !(mapKey in targets)) return false;
    const target = targets[mapKey];
    return target ? resourceStore.getItem<T | false>({ type, key: target }) : null;
  },

  get: (type: string): Items | null => resources[type] ?? null,

  set(type: string, value: Items): void {
    resources[type] = value;
  },

  clear(): void {
    for (const type of Object.keys(resources)) delete resources[type];
  },
};
