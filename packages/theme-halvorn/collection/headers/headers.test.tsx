/*
 * Tests the order of the mixed list on its own, then the headers as rendered blocks. Requests are
 * answered at two points: the `http.get` spy gives the web shop's JSON, and `answerMethods` serves
 * the data source methods and records the calls in `asked`. `isClosed`, `asked` and the spy belong
 * to the whole module, so they are set anew before each test. The tests follow a choice through
 * the page state, read with `page()`, and through `dispatched`.
 */
import { registerViews, renderBlock } from '@plovista/app/testing/page';
import type { BlockViewProps } from '@plovista/app/types';
import { http } from '@plovista/platform/http';
import { shopConfig } from '@plovista/shopify/data/shop/shopConfig';
import { answerMethods } from '@plovista/shopify/testing/answerMethods';
import { KitTheme } from '@plovista/ui/testing/KitTheme';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { buildBannerList } from './bannerList';
import { CollectionBannerHeader } from './CollectionBannerHeader';
import { ProductCountHeader } from './ProductCountHeader';
import { PromotionHeader } from './PromotionHeader';

const collections = ['a', 'b', 'c', 'd'].map((id) => ({ id, title: `Collection ${id}` }));
/**
 * Makes the key and value records in which `buildBannerList` looks up its fields by key.
 */
const imageAt = (position: string, content: string) =>
  Object.entries({ position, content }).map(([key, value]) => ({ key, value, type: 'text' }));

// An item goes in only where the list is longer than its position, so "3" fails with three
// collections and works with four. The store goes in first and the images follow in turn: x at 2
// gives "a x b c d", then y at 2 pushes it on to "a y x b c d". "0", "none" and "9" leave the list
// unchanged.
test.each<[number, string, [string, string][], string]>([
  [3, '3', [], 'a b c'],
  [4, '3', [], 'a b store c d'],
  [
    4,
    '',
    [
      ['2', 'x'],
      ['2', 'y'],
    ],
    'a y x b c d',
  ],
  [
    4,
    '0',
    [
      ['none', 'x'],
      ['9', 'y'],
    ],
    'a b c d',
  ],
])(
  '%i collections, the store at "%s" and images at %j make the list %s',
  (count, storePosition, images, expected) => {
    const list = buildBannerList(collections.slice(0, count), {
      storePosition,
      imagesWithText: images.map(([position, content]) => imageAt(position, content)),
    });
    const names = list.map((item) => {
      if (item.type === 'collection') return item.id;
      return item.type === 'store' ? 'store' : item.data.content?.value;
    });
    expect(names.join(' ')).toBe(expected);
  },
);

/**
 * The tags and the `&amp;` are there to show that the description is both stripped and decoded.
 */
const storeDocument = { title: 'Linen', description: '<p>Flax &amp; air</p>', products_count: 16 };
let get: jest.SpyInstance;

/**
 * While this is true, each request for collections throws.
 */
let isClosed = false;
const asked = answerMethods({
  gqlQuery: () => ({ data: { data: { metaobject: null } } }),
  collectionsWithProducts({ page = 1, filterParams }) {
    if (isClosed) throw new Error('The shop is closed');
    const { selectedCollectionId: id } = (filterParams ?? {}) as { selectedCollectionId?: string };
    // One collection a page: page 1 gives a, page 2 gives b, and a selected id gives that
    // collection whatever the page. The key `id_0` does not matter, since the hook reads only the
    // values of this object.
    return {
      data: { data: { id_0: id ? collections.find((one) => one.id === id) : collections[page - 1] } },
    };
  },
});
// Renders the filter block as its own `clientId`, which lets a test find it by that text.
registerViews({
  'plovista/shopify-collection-filter': ({ clientId }: BlockViewProps) => <Text>{clientId}</Text>,
});

beforeEach(() => {
  shopConfig.set({ shop: { primaryDomain: { url: 'https://shop', host: 'shop', sslEnabled: true } } });
  get = jest
    .spyOn(http, 'get')
    .mockResolvedValue({ status: 200, headers: {}, data: { collection: storeDocument } });
  jest.spyOn(console, 'error').mockImplementation(() => {});
  isClosed = false;
  // Emptied in place, because `asked` is a constant that holds the very array the calls are
  // recorded in.
  asked.length = 0;
});

test('a collection’s count and description come from the web shop, unless the page has its own', async () => {
  // The space in the handle has to arrive as `%20` in the address. The description has no
  // attribute to replace it, so it must come from the answer.
  const blockData = { collection: { handle: 'irish linen' } };
  renderBlock(ProductCountHeader, { blockData, attributes: { subTitle: 'All of it' }, wrapper: KitTheme });
  expect(await screen.findByText('Flax & air')).toBeVisible();
  expect(screen.getByText('All of it')).toBeVisible();
  expect(get).toHaveBeenCalledWith('https://shop/collections/irish%20linen.json');
});

/**
 * The heading and its collection get different titles, "Wedding" and "All for Wedding", so a test
 * can tell which of them was used.
 */
const header = (title: string, listed: (object | null)[]) => ({
  title: { value: title },
  collection: { reference: { id: `id of ${title}`, title: `All for ${title}` } },
  collection_list: { references: { nodes: listed } },
});
const promotion = {
  collection: {
    plovista_collection_template: { value: 'promo-banner' },
    // What the shop has deleted leaves gaps.
    items: {
      references: {
        nodes: [
          header('Work', [null, ...collections]),
          null,
          { ...header('Wedding', []), collection_list: null },
        ],
      },
    },
  },
};

test('another category takes the place of the page once its sheet has gone', async () => {
  const { page, dispatched } = renderBlock(PromotionHeader, { blockData: promotion });
  // The list can equal `collections` only if the null before them was dropped. The first heading
  // counts as chosen before anything is pressed.
  expect(page()).toMatchObject({ collectionList: collections, selectedHeader: 0, pageTitle: 'Work' });

  act(() => page().setPageStateVar('showCategoryModal', true));
  expect(screen.getByRole('button', { name: 'Apply Category' })).toBeDisabled();
  fireEvent.press(screen.getByRole('radio', { name: 'Wedding' }));
  fireEvent.press(screen.getByRole('button', { name: 'Apply Category' }));
  // The flag falls at once, but the action is sent only later. That is why nothing may be
  // dispatched yet here and the next check has to wait.
  expect(page().showCategoryModal).toBe(false);
  expect(dispatched).toEqual([]);
  await waitFor(() =>
    expect(dispatched).toMatchObject([
      {
        action: 'OPEN_COLLECTION',
        collectionId: 'id of Wedding',
        params: { title: 'All for Wedding', replacePage: true },
      },
    ]),
  );
});

test('the list is narrowed to the collection that is picked', () => {
  const { page } = renderBlock(PromotionHeader, { blockData: promotion });
  act(() => page().setPageStateVar('showCollectionModal', true));
  fireEvent.press(screen.getByRole('radio', { name: 'Collection b' }));
  fireEvent.press(screen.getByRole('button', { name: 'Apply Collection' }));
  // The position counts from one: b is the second of the four collections.
  expect(page()).toMatchObject({
    selectedCollectionItem: { id: 'b' },
    selectedCollectionPosition: 2,
    showCollectionModal: false,
  });
});

test('a promotion whose collections did not come can be asked for again, and gives way to a filter', async () => {
  isClosed = true;
  // With a single collection in the page state the query has just one page, which makes the number
  // of requests below predictable.
  const { page } = renderBlock(CollectionBannerHeader, {
    blockData: promotion,
    pageState: { collectionList: collections.slice(0, 1) },
  });
  const retry = await screen.findByRole('button', { name: 'RETRY' });
  isClosed = false;
  await act(async () => fireEvent.press(retry));
  // The failed request and its repeat are the two calls counted below. A third would mean that a
  // page beyond the last had been asked for.
  await waitFor(() => expect(screen.queryByRole('button', { name: 'RETRY' })).toBeNull());
  // The only collection is the last one.
  expect(asked.filter(({ method }) => method === 'collectionsWithProducts')).toHaveLength(2);

  // The filters stay until the shopper has done with them.
  act(() => page().setPageStateVar('isFilterModalShown', true));
  // This filter names `size` but holds no value for it. It brings up the filter block while the
  // modal is open, and closing the modal takes the block away again.
  act(() => page().setPageStateVar('filter', { size: {} }));
  expect(screen.getByText('product-list')).toBeVisible();
  act(() => page().setPageStateVar('isFilterModalShown', false));
  expect(screen.queryByText('product-list')).toBeNull();
});
