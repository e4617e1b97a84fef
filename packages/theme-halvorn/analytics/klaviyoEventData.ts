import type { UnknownRecord } from '@plovista/core/types';
import omit from 'lodash/omit';
import { loadCollection } from './loadCollection';
import type { EventObject, TrackedEvent } from './trackedEvent';

const known = (value: unknown) => (value === 'NA' ? '' : value);

function pincodeSearch(params: UnknownRecord): UnknownRecord {
  const { Pincode, city, state, country, lat, lng } = params;
  return {
    ...omit(params, 'Pincode', 'lat', 'lng'),
    pincodeNumber: known(Pincode),
    city: known(city),
    state: known(state),
    country: known(country),
    latlong: lat === 'NA' && lng === 'NA' ? '' : `${lat} | ${lng}`,
  };
}

async function categoryViewed(params: UnknownRecord, { eventParams = {} }: EventObject) {
  const { item_list_id, item_list_name } = eventParams;
  const collection = await loadCollection(item_list_id);
  return {
    ...params,
    CategoryName: item_list_name ?? '',
    CategoryURL: collection?.onlineStoreUrl,
    CategoryDescription: collection?.description,
  };
}

/** What Klaviyo is told of a search for a store and of a collection. When that can't be loaded, the view goes untold. */
export async function klaviyoEventData({ eventName, params, eventObject = {} }: TrackedEvent) {
  if (eventName === 'Pincode_Search') return { eventName, params: pincodeSearch(params) };
  if (eventName === 'Category Viewed') {
    return { eventName, params: await categoryViewed(params, eventObject) };
  }
  return { eventName, params };
}
