import { logError } from '@plovista/core/log/developerLog';
import { serviceUrl } from '@plovista/platform/endpoints';
import { HttpError, http } from '@plovista/platform/http';
import type { Position } from '@plovista/platform/location';
import { Platform } from 'react-native';
import { textOf } from '../../settings';

/** A place that was found by a text or a position. */
export interface GeocodedPlace {
  place_id: string;
  address_components?: { long_name: string; types: string[] }[];
}

interface GeocodingAnswer {
  status?: string;
  results?: GeocodedPlace[];
}

/** What the map service knows of a place. */
export interface PlaceDetails {
  /** Its page on the map. */
  url?: string;
  rating?: number;
  user_ratings_total?: number;
  geometry?: { location?: { lat: number; lng: number } };
}

/** The service has given each platform a key of its own. */
const serviceKey = () => textOf(Platform.OS === 'ios' ? 'google_place_api_key_ios' : 'google_place_api_key');

function addressOf(path: string, query: Record<string, string>): string {
  const pairs = Object.entries({ ...query, key: serviceKey() });
  const search = pairs.map(([name, value]) => `${name}=${encodeURIComponent(value)}`).join('&');
  return `${serviceUrl('maps')}/maps/api/${path}/json?${search}`;
}

async function geocode(query: { address: string } | { latlng: string }): Promise<GeocodingAnswer> {
  try {
    return (await http.get<GeocodingAnswer>(addressOf('geocode', query))).data;
  } catch (error) {
    const status = error instanceof HttpError && error.response?.status;
    throw status ? new Error(`Request failed with status code: ${status}`) : error;
  }
}

const refusal = (status?: string) => new Error(`Geocoding API returned status: ${status}`);

/** Places that a text may mean, the likeliest first. Fails if the service does not answer. */
export async function findPlaces(text: string): Promise<GeocodedPlace[]> {
  const { status, results = [] } = await geocode({ address: text });
  if (status !== 'OK' && status !== 'ZERO_RESULTS') throw refusal(status);
  return results;
}

/** The place of a pincode; nothing when there is none or the service does not answer. */
export async function getPlaceIdFromPostalCode(pincode: string): Promise<GeocodedPlace | undefined> {
  try {
    const { status, results } = await geocode({ address: pincode });
    if (status !== 'OK') throw refusal(status);
    const place = results?.[0];
    if (!place) throw new Error('No results found for the provided postal code');
    return place;
  } catch (error) {
    logError('Error:', error instanceof Error ? error.message : error);
    return undefined;
  }
}

/** What a place has of one kind, such as its "postal_code" or its "country". */
export const componentOf = (place: GeocodedPlace, type: string): string | undefined =>
  place.address_components?.find(({ types }) => types.includes(type))?.long_name;

/** The place with a pincode at a point; nothing when there is none or the service does not answer. */
export async function getPlaceAt({ latitude, longitude }: Position): Promise<GeocodedPlace | undefined> {
  try {
    const { results = [] } = await geocode({ latlng: `${latitude},${longitude}` });
    return results.find((place) => componentOf(place, 'postal_code'));
  } catch (error) {
    logError('Error getting postal code:', error);
    return undefined;
  }
}

export async function getPostalCode(position: Position): Promise<string | undefined> {
  const place = await getPlaceAt(position);
  return place && componentOf(place, 'postal_code');
}

/** One place by its id, which goes out under the name that is given; nothing when the service does not answer. */
export async function getPlaceDetails(
  placeId: string,
  name: 'placeid' | 'place_id',
): Promise<PlaceDetails | undefined> {
  try {
    const address = addressOf('place/details', { [name]: placeId });
    const options = { isRead: true };
    return (await http.post<{ result?: PlaceDetails }>(address, undefined, options)).data.result;
  } catch (error) {
    logError('A place could not be looked up', error);
    return undefined;
  }
}
