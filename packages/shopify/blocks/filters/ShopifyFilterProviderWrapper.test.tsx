/*
 * Checks the store that the provider builds from a page's filter and the offered groups. A probe
 * component inside the provider copies the store's state out, so each test compares a plain value.
 */
import { renderOnPage } from '@plovista/app/testing/onPage';
import { type FilterStoreState, useShopifyFilterStore } from '../../hooks/filters/filterStore';
import { ShopifyFilterProviderWrapper } from './ShopifyFilterProviderWrapper';

/**
 * The bounds sit in input as a JSON string; more adds fields beside it, such as availableMin.
 */
const price = (input: string, more = {}) => ({
  id: 'price',
  type: 'PRICE_RANGE',
  values: [{ id: 'price', input, ...more }],
});
const tags = { id: 'tag', type: 'LIST', values: [{ id: 'linen' }] };
const empty = { id: 'size', type: 'LIST', values: [] };
const filter = { tag: { linen: { id: 'linen' } } };

/** What the controls of a list find in their store; nothing when they are not drawn. */
function seed(blockData: unknown, isSearch?: unknown): FilterStoreState | undefined {
  // Assigned while Controls renders, so it stays undefined if the provider draws no children.
  let state: FilterStoreState | undefined;
  function Controls() {
    state = useShopifyFilterStore((current) => current);
    return null;
  }
  renderOnPage(
    <ShopifyFilterProviderWrapper blockData={blockData} attributes={{ isSearch }}>
      <Controls />
    </ShopifyFilterProviderWrapper>,
    { pageState: { filter } },
  );
  return state;
}

it('begins with what the list is narrowed to', () => {
  // The group without values must go and the others keep their order, hence slice(1) below.
  const groups = [empty, tags, price('{"price":{"min":5,"max":90}}', { availableMin: 10 })];
  expect(seed(groups, 'true')).toMatchObject({
    selectedFillters: filter,
    availableFilters: groups.slice(1),
    priceRange: { min: 5, max: 90, availableMin: 10 },
    context: { type: 'search' },
  });
  // The boolean true is not the string 'true', so the context stays the default one.
  expect(seed([tags], true)?.context).toEqual({ type: 'default' });
});

// Unreadable JSON, null, an object without a price and a missing price group all fall back to 0 to
// 10,000.
it.each([[price('no JSON')], [price('null')], [price('{}')], [tags]])(
  'has a price range without %j',
  (group) => {
    expect(seed([group])?.priceRange).toMatchObject({ min: 0, max: 10_000 });
  },
);

// Each row is spread into arguments, so [[]] passes an empty list and [undefined] passes
// undefined.
it.each([[[]], [[empty]], [undefined]])('draws nothing while there is nothing to filter by: %j', (groups) => {
  expect(seed(groups)).toBeUndefined();
});
