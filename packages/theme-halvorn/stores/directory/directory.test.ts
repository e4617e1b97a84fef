import { storage } from '@plovista/platform/storage';
import { openShop } from '@plovista/shopify/testing/openShop';
import { groupStoresByCity } from './groupStoresByCity';
import { distanceBetween, nearestStores, storesAround } from './nearestStores';
import { fetchMetaObjectsStores, type StoreMetaobject, storeText } from './storeDirectory';

const shop = openShop();

const store = (values: Record<string, string>): StoreMetaobject => ({
  node: {
    id: values.store_name ?? '',
    fields: Object.entries(values).map(([key, value]) => ({ key, value, type: 'single_line_text_field' })),
  },
});
const namesOf = (stores: StoreMetaobject[]) => stores.map((one) => storeText(one, 'store_name'));

test('cities stand in the order of the alphabet, each with its stores', async () => {
  const groups = groupStoresByCity([...(await fetchMetaObjectsStores()), store({ store_name: 'Nowhere' })]);
  const cities = groups.map(({ city }) => city);
  expect(cities).toEqual([...cities].sort());
  expect(cities).toHaveLength(11);
  expect(groups.find(({ city }) => city === 'Mumbai')).toEqual({
    city: 'Mumbai',
    count: 2,
    googlePlaceIds: ['place-bandra', 'place-kala-ghoda'],
    cityBanner: expect.stringContaining('rooftops-mumbai'),
  });
});

test('near is what lies within 50 km', () => {
  const here = { latitude: 0, longitude: 0 };
  const kilometre = 1 / distanceBetween(here, { latitude: 0, longitude: 1 });
  const east = (store_name: string, kilometres: number) =>
    store({ store_name, latitude: '0', longitude: String(kilometres * kilometre) });
  const stores = [
    east('at the edge', 49.999),
    east('beyond', 50.01),
    east('around the corner', 1),
    store({ store_name: 'without a position', latitude: '0', longitude: '' }),
    store({ store_name: 'somewhere', latitude: 'north', longitude: '0' }),
  ];
  expect(namesOf(storesAround(here, stores))).toEqual(['around the corner', 'at the edge']);
});

test('the nearest store comes first, and a shop that does not answer is no shop without stores', async () => {
  expect(namesOf(await nearestStores(18.93, 72.83))).toEqual(['Halvorn Kala Ghoda', 'Halvorn Bandra']);
  expect(await storage.get('latitude')).toBe('18.93');
  expect(await nearestStores(17.41, 78.43)).toEqual([]);
  shop.backend.faults.push({ match: 'graphql', status: 500 });
  await expect(nearestStores(18.93, 72.83)).rejects.toThrow();
});
