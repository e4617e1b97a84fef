import { type StoreMetaobject, storePicture, storeText } from './storeDirectory';

/** The stores of one city. */
export interface CityGroup {
  city: string;
  /** The picture that its first store has of it. */
  cityBanner?: string;
  count: number;
  googlePlaceIds: string[];
}

/** In the order of the alphabet. A store that names no city stands in none. */
export function groupStoresByCity(stores: StoreMetaobject[]): CityGroup[] {
  const groups = new Map<string, CityGroup>();
  for (const store of stores) {
    const city = storeText(store, 'city');
    if (!city) continue;
    const placeId = storeText(store, 'google_place_id');
    const group = groups.get(city);
    if (group) {
      group.count += 1;
      group.googlePlaceIds.push(placeId);
    } else {
      const cityBanner = storePicture(store, 'city_image');
      groups.set(city, { city, cityBanner, count: 1, googlePlaceIds: [placeId] });
    }
  }
  return [...groups.values()].sort((one, other) => one.city.localeCompare(other.city));
}
