/*
 * Reads pincode, city, state and country from a found place, reports them with the position, then
 * stores the pincode. A search without a place has it looked up by its position.
 */
import { analytics } from '@plovista/core/analytics/analytics';
import { componentOf, getPlaceAt } from '../places/mapService';
import type { FoundPlace } from '../search/searchStores';
import { rememberStorePincode } from './storePincode';

/** Makes the pincode that was searched the shopper's own, and tells the reports of it. */
export async function reportPincodeSearch({ place, position }: FoundPlace): Promise<void> {
  // A failed lookup gives undefined, and the event still goes out with 'NA' in its four address
  // fields.
  const searched = place ?? (await getPlaceAt(position));
  const component = (type: string) => searched && componentOf(searched, type);
  const pincode = component('postal_code');
  analytics.track('Pincode_Search', {
    Pincode: pincode ?? 'NA',
    city: component('locality') ?? 'NA',
    state: component('administrative_area_level_1') ?? 'NA',
    country: component('country') ?? 'NA',
    lat: position.latitude,
    lng: position.longitude,
  });
  // Without a pincode, the one remembered before stays.
  if (pincode) await rememberStorePincode(pincode);
}
