import type { Position } from '@plovista/platform/location';
import { storage } from '@plovista/platform/storage';
import sortBy from 'lodash/sortBy';
import { fetchMetaObjectsStores, type StoreMetaobject, storeText } from './storeDirectory';

const earthRadius = 6371;
const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** By air, in kilometres. */
export function distanceBetween(one: Position, other: Position): number {
  const north = Math.sin(radians(other.latitude - one.latitude) / 2) ** 2;
  const east = Math.sin(radians(other.longitude - one.longitude) / 2) ** 2;
  const arc = north + Math.cos(radians(one.latitude)) * Math.cos(radians(other.latitude)) * east;
  return 2 * earthRadius * Math.asin(Math.sqrt(arc));
}

const nearby = 50;

/** Those within 50 km, the nearest first. Nobody knows how far it is to a store without a position. */
export function storesAround(point: Position, stores: StoreMetaobject[]): StoreMetaobject[] {
  const near = stores.flatMap((store) => {
    const [latitude, longitude] = [storeText(store, 'latitude'), storeText(store, 'longitude')];
    if (!latitude || !longitude) return [];
    const distance = distanceBetween(point, { latitude: Number(latitude), longitude: Number(longitude) });
    return distance <= nearby ? [{ store, distance }] : [];
  });
  return sortBy(near, 'distance').map(({ store }) => store);
}

/** The stores around a point, which the phone remembers. Fails if the shop does not answer. */
export async function nearestStores(latitude: number, longitude: number): Promise<StoreMetaobject[]> {
  const remembered = storage.setAll({ latitude: String(latitude), longitude: String(longitude) });
  remembered.catch(console.error);
  return storesAround({ latitude, longitude }, await fetchMetaObjectsStores());
}
