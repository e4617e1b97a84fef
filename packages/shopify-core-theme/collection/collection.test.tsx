/*
 * Draws the collection blocks while prepared answers take the place of the shop, and checks both
 * what is asked and what is shown. The answers read products and isClosed when they are called, so
 * a test can change them between two requests. The calls gather in asked, in their order, and all
 * three are reset before each test. The registered views print their data as text, which is how
 * the tests read it.
 */
import { ErrorBlock } from '@plovista/app/blocks/ErrorBlock';
import { registerViews, renderBlock } from '@plovista/app/testing/page';
import type { BlockViewProps } from '@plovista/app/types';
import { addFilter } from '@plovista/core/hooks/bus';
import type { UnknownRecord } from '@plovista/core/types';
import { answerMethods } from '@plovista/shopify/testing/answerMethods';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { CollectionFilter } from './CollectionFilter';
import { getSpanFromLayoutConfig } from './layoutConfig';
import { ProductsCollection } from './ProductsCollection';

/**
 * Without a blockSpan, the tile takes a single column.
 */
const tile = (blockSpan?: string) => ({
  ___plovistacustomblock: { block: { name: 'test/tile', attributes: { text: 'New' } }, blockSpan },
});

// Checked for the indices 0 to 10. With spanFirstItem false, the last of every three is wide, at
// 2, 5 and 8, instead of the first. A spanEvery of 0 widens nothing, just like a missing one.
test.each<[object, number[]]>([
  [{ spanEvery: 5 }, [0, 5, 10]],
  [{ spanEvery: 3, spanFirstItem: false }, [2, 5, 8]],
  [{ spanEvery: 0 }, []],
  [{}, []],
])('with %j these have a row to themselves: %j', (layout, wide) => {
  const layoutConfig = { numColumns: 2, ...layout };
  // Of two columns, a span of 2 is the whole row.
  const isWide = (item: unknown, index: number) =>
    getSpanFromLayoutConfig({ item, index, layoutConfig }) === 2;
  expect([...Array(11).keys()].filter((index) => isWide({ node: {} }, index))).toEqual(wide);
  // A tile goes by its own blockSpan: index 1 is in none of the wide rows above.
  expect(isWide(tile('full'), 1)).toBe(true);
  expect(isWide(tile(), 1)).toBe(false);
});

/**
 * The id tells where filters come from: "asked" from a request of their own, "brought" with the
 * products.
 */
const groups = (id: string) => [{ id, values: [{ id: 'any' }] }];
let products: UnknownRecord = {};
let isClosed = false;
/**
 * What a test puts into products is spread last, so it can replace the edges or add a totalCount.
 * Without a page, the one product has the id "1".
 */
const asked = answerMethods({
  products({ page }) {
    if (isClosed) throw new Error('The shop is closed');
    const edges = [{ node: { id: String(page ?? 1) } }];
    return { data: { data: { products: { edges, pageInfo: { hasNextPage: false }, ...products } } } };
  },
  productFilters: () => ({ data: { data: { collection: { products: { filters: groups('asked') } } } } }),
});

registerViews({
  'plovista/error-block': ErrorBlock,
  'plovista/product-grid-item': ({ blockData }: BlockViewProps) => <Text>{JSON.stringify(blockData)}</Text>,
  'shopify/collection-filter': ({ blockData }: BlockViewProps) => (
    <Text testID="bar">{JSON.stringify(blockData)}</Text>
  ),
  'test/tile': ({ attributes }: BlockViewProps<{ text?: string }>) => <Text>{attributes.text}</Text>,
});

beforeEach(() => {
  // Setting the length empties the very array that the calls are written to. A new array would not
  // receive them.
  [products, isClosed, asked.length] = [{}, false, 0];
});

/**
 * The plain list is used unless a test says otherwise, and the collection comes from the page's
 * action, not from productParams.
 */
const draw = (params: UnknownRecord, attributes = {}) =>
  renderBlock(ProductsCollection, {
    attributes: { useFlatList: true, ...attributes },
    pageState: { currentAction: { action: 'OPEN_COLLECTION', params } },
  });

test('the shop is asked for filters where the products bring none, and they stay while it answers', async () => {
  const { page } = draw({ collectionId: 'c1' });
  await waitFor(() => expect(screen.getByTestId('bar')).toHaveTextContent(/asked/));
  // The surface is not in what the test passes; it is added on the way, and differs for a search.
  const params = { collectionId: 'c1', surface: 'collection-page' };
  expect(asked).toMatchObject([
    { method: 'products', params },
    { method: 'productFilters', params },
  ]);

  // A new filter asks for products and filters again, which makes four calls. The bar has to keep
  // the earlier filters in the meantime.
  act(() => page().setPageStateVar('filter', { tag: {} }));
  expect(screen.getByTestId('bar')).toHaveTextContent(/asked/);
  await waitFor(() => expect(asked).toHaveLength(4));
  // Index 2 is the first call after the change.
  expect(asked[2]?.filterParams).toEqual({ filter: { tag: {} } });
  expect(page().productsCount).toBeUndefined();
});

test('a search says how many products it has found, and by what they can be filtered', async () => {
  products = { totalCount: 56, filters: groups('brought') };
  const { page } = draw({ searchQuery: 'linen', searchResult: true });
  await waitFor(() => expect(screen.getByTestId('bar')).toHaveTextContent(/brought/));
  expect(page().productsCount).toBe(56);
  // toMatchObject also compares the length of arrays, so this shows that no filters were asked for
  // when the products brought them.
  expect(asked).toMatchObject([{ method: 'products', params: { surface: 'search-result' } }]);
});

test('plug-ins put tiles between the products', async () => {
  // An empty list is left alone, as a tile in it would hide the notice that there are no items.
  addFilter('shopify-before-product-list-render', 'test', (items) =>
    items.length > 0 ? [tile('full'), ...items] : items,
  );
  draw({ collectionId: 'tiles' });
  expect(await screen.findByText('New')).toBeVisible();
});

test('nothing is called empty that the shop has not answered', async () => {
  // Keeps the expected failure out of the output.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  isClosed = true;
  draw({ collectionId: 'closed' });
  const notice = await screen.findByText('Something went wrong');
  expect(screen.queryByText('No Items')).toBeNull();
  // Has to come before the press, since the retry reads both values when it asks.
  isClosed = false;
  products = { edges: [] };
  await act(async () => fireEvent.press(screen.getByRole('button')));
  expect(await screen.findByText('No Items')).toBeVisible();
  expect(notice).not.toBeOnTheScreen();
});

test('the bar asks about the collection that came with the page, and what a link has narrowed it to', async () => {
  // Neither a collection nor a search is known yet, so nothing is asked until blockData brings a
  // collection. The count of 1 below includes this first draw.
  const { page } = renderBlock(CollectionFilter, {
    pageState: { currentAction: { params: { tabIndex: 1 } } },
  });
  const filters = { tag: { Linen: { id: 'Linen' } } };
  act(() => page().setPageState({ blockData: { collection: { id: 'c1' } } }));
  await waitFor(() => expect(asked).toHaveLength(1));
  // The handle in the action leads to a second request, which carries the link's filters as well.
  act(() => page().setPageState({ currentAction: { params: { collectionHandle: 'shirts', filters } } }));
  await waitFor(() => expect(asked).toHaveLength(2));
  expect(asked.map(({ params }) => params)).toEqual([
    expect.objectContaining({ collectionId: 'c1' }),
    expect.objectContaining({ collectionHandle: 'shirts', filters }),
  ]);
});

test('the bar alone knows a search, too', async () => {
  // There is no collection here: the search text alone is enough to ask.
  renderBlock(CollectionFilter, { pageState: { searchQuery: 'linen' } });
  await waitFor(() => expect(screen.getByTestId('bar')).toHaveTextContent(/asked/));
  // The outer params belong to the recorded call, the inner ones are part of what it asks with.
  expect(asked[0]?.params).toMatchObject({ params: { search: 'linen' } });
});
