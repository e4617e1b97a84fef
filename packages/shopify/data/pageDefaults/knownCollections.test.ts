import { appStorageApi } from '@plovista/core/state/appStorage';
import { keepCollection, knownCollection, restoreCollections } from './knownCollections';

const id = 'gid://shopify/Collection/5';
const shirts = { collection: { id, handle: 'shirts', title: 'Shirts' } };
const customer = (user: object) => appStorageApi().setState({ user });

it('a collection is known from the last visit, by its id and its handle, to whoever has seen it', async () => {
  customer({ id: '1' });
  keepCollection({ collection: { ...shirts.collection, title: 'Shirts of last year' } });
  keepCollection(shirts);
  keepCollection({ collection: null });
  const ways = [{ collectionId: id }, { collectionId: '5' }, { collectionHandle: 'shirts' }];
  expect(ways.map(knownCollection)).toEqual([shirts, shirts, shirts]);
  expect([{}, undefined, { collectionHandle: 'ties' }].map(knownCollection)).toEqual([
    undefined,
    undefined,
    undefined,
  ]);

  await jest.isolateModulesAsync(async () => {
    const { storage } = jest.requireActual('@plovista/platform/storage');
    expect(JSON.parse(await storage.get('known-collections')).answers).toEqual([shirts]);
  });
  customer({ id: '2' });
  restoreCollections();
  await new Promise((resolve) => setTimeout(resolve, 5));
  expect(ways.map(knownCollection)).toEqual([undefined, undefined, undefined]);
});
