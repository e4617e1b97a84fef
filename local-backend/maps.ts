import values from '../shop.json';
import { type Call, type Reply, routes } from './http';
import { stores } from './shopify/data/stores';

type Point = readonly [latitude: number, longitude: number];

interface Place {
  id: string;
  /** From the nearest to the widest, with what each of them is. */
  names: [name: string, type: string][];
  position: Point;
  /** What visitors of a store say. */
  reviews?: { rating: number; user_ratings_total: number };
}

const states: Record<string, string> = {
  Mumbai: 'Maharashtra',
  Pune: 'Maharashtra',
  Bengaluru: 'Karnataka',
  Delhi: 'Delhi',
  Chennai: 'Tamil Nadu',
  Hyderabad: 'Telangana',
  Kolkata: 'West Bengal',
  Ahmedabad: 'Gujarat',
  Jaipur: 'Rajasthan',
  Lucknow: 'Uttar Pradesh',
  Chandigarh: 'Chandigarh',
  Kochi: 'Kerala',
};

const around = (city: string): Place['names'] => [
  [city, 'locality'],
  [states[city] ?? '', 'administrative_area_level_1'],
  ['India', 'country'],
];

const pincodePlace = (pincode: string, city: string, position: Point): Place => ({
  id: `pincode-${pincode}`,
  names: [[pincode, 'postal_code'], ...around(city)],
  position,
});

const cityPlace = (city: string, position: Point): Place => ({
  id: `city-${city.toLowerCase()}`,
  names: around(city),
  position,
});

/** Nobody has said anything of the newest store. */
const reviews: Record<string, Place['reviews']> = {
  bandra: { rating: 4.9, user_ratings_total: 1240 },
  'kala-ghoda': { rating: 4.7, user_ratings_total: 1043 },
  indiranagar: { rating: 4.8, user_ratings_total: 861 },
  'khan-market': { rating: 4.6, user_ratings_total: 649 },
  'koregaon-park': { rating: 4.8, user_ratings_total: 255 },
  'park-street': { rating: 4.7, user_ratings_total: 402 },
  navrangpura: { rating: 4.8, user_ratings_total: 318 },
  'c-scheme': { rating: 4.9, user_ratings_total: 276 },
  hazratganj: { rating: 4.6, user_ratings_total: 190 },
  'sector-17': { rating: 4.7, user_ratings_total: 231 },
  'fort-kochi': { rating: 4.9, user_ratings_total: 164 },
};

/** It has no store yet. */
const hyderabad: Point = [17.4126, 78.4392];

const places: Place[] = [
  ...Object.entries(stores).flatMap(([handle, { city, name, address, position }]): Place[] => {
    const pincode = address.slice(-6);
    const area = name.replace('Halvorn ', '');
    return [
      {
        id: `place-${handle}`,
        names: [[area, 'sublocality'], ...around(city), [pincode, 'postal_code']],
        position,
        reviews: reviews[handle],
      },
      pincodePlace(pincode, city, position),
      cityPlace(city, position),
    ];
  }),
  // Where customers of the demo shop live and work.
  pincodePlace('411004', 'Pune', [18.5089, 73.8337]),
  pincodePlace('400021', 'Mumbai', [18.926, 72.8232]),
  pincodePlace('560001', 'Bengaluru', [12.9716, 77.5946]),
  pincodePlace('500034', 'Hyderabad', hyderabad),
  cityPlace('Hyderabad', hyderabad),
];

const textOf = ({ names }: Place) => names.map(([name]) => name).join(', ');

function placesNamed(text: string): Place[] {
  const wanted = text.trim().toLowerCase();
  const found = places.filter((place) => wanted && textOf(place).toLowerCase().startsWith(wanted));
  // Two stores of a city each bring it along.
  return [...new Map(found.map((place) => [place.id, place])).values()];
}

/** The places of the nearest pincode, unless that is more than a degree away. */
function placesAt(point: string): Place[] {
  const [latitude = 0, longitude = 0] = point.split(',').map(Number);
  const degreesTo = ({ position: [north, east] }: Place) => Math.hypot(north - latitude, east - longitude);
  const [nearest] = places
    .filter(({ id }) => id.startsWith('pincode-'))
    .sort((one, other) => degreesTo(one) - degreesTo(other));
  return nearest && degreesTo(nearest) < 1 ? [nearest] : [];
}

const hasKey = ({ query }: Call) => query.get('key') === values.googlePlacesKey;
const denied: Reply = { body: { status: 'REQUEST_DENIED', results: [] } };

function geocode(call: Call): Reply {
  if (!hasKey(call)) return denied;
  const point = call.query.get('latlng');
  const found = point ? placesAt(point) : placesNamed(call.query.get('address') ?? '');
  const results = found.map(({ id, names }) => ({
    place_id: id,
    address_components: names.map(([name, type]) => ({ long_name: name, types: [type, 'political'] })),
  }));
  return { body: { status: results.length > 0 ? 'OK' : 'ZERO_RESULTS', results } };
}

function details(call: Call): Reply {
  if (!hasKey(call)) return denied;
  const id = call.query.get('placeid') ?? call.query.get('place_id');
  const place = places.find((one) => one.id === id);
  if (!place) return { body: { status: 'NOT_FOUND' } };
  const [lat, lng] = place.position;
  const result = { url: `https://maps.example/?q=${lat},${lng}`, geometry: { location: { lat, lng } } };
  return { body: { status: 'OK', result: { ...result, ...place.reviews } } };
}

/** A map of the cities in which people look for a store. */
export const maps = routes({
  'GET /maps/api/geocode/json': (_, call) => geocode(call),
  'POST /maps/api/place/details/json': (_, call) => details(call),
});
