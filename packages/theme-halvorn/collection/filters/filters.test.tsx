import { renderBlock } from '@plovista/app/testing/page';
import type { BlockViewProps } from '@plovista/app/types';
import { usePageState } from '@plovista/core/state/pageState';
import type { FilterGroup } from '@plovista/shopify/hooks/filters/types';
import { answerMethods } from '@plovista/shopify/testing/answerMethods';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { CollectionFilterBar } from './CollectionFilterBar';

const value = (id: string, count = 3) => ({ id, label: id, count, input: JSON.stringify({ tag: id }) });
const stock: FilterGroup = { id: 'stock', label: 'Availability', type: 'LIST', values: [value('In stock')] };
const size: FilterGroup = { id: 'size', label: 'Size', type: 'LIST', values: [value('M'), value('L')] };
const colour: FilterGroup = {
  id: 'colour',
  label: 'Colour',
  type: 'COLOR_SWATCH',
  values: [value('Navy'), value('Sand')],
};
const season: FilterGroup = { id: 'season', label: 'Season', type: 'HIDDEN', values: [value('Now')] };
const all = [stock, size, colour, season];

/** What the shop says is left within a choice. */
let remaining: FilterGroup[] = [];
answerMethods({
  productFiltersNext: () => ({ data: { data: { collection: { products: { filters: remaining } } } } }),
});
beforeEach(() => {
  remaining = all;
});

const draw = (pageState = {}, blockData: unknown = all) =>
  renderBlock(CollectionFilterBar, { blockData, pageState });
const press = (name: string) => act(async () => fireEvent.press(screen.getByRole('button', { name })));
const openTab = (name: string) => act(async () => fireEvent.press(screen.getByRole('tab', { name })));
const box = (name: RegExp) => screen.getByRole('checkbox', { name });
const tick = (name: RegExp) => act(async () => fireEvent.press(box(name)));
const dot = () => screen.queryByTestId('filter-dot');

test.each([[null], [[]], [[{ ...size, values: [] }]]])(
  'there is no bar while there is nothing to filter by: %j',
  (groups) => {
    draw({}, groups);
    expect(screen.queryByRole('button')).toBeNull();
    expect(screen.queryByRole('radio')).toBeNull();
  },
);

test('a group or a value that can’t be read takes no other along', async () => {
  const broken = [null, { id: 'mill' }, { ...stock, label: 7 }, { ...size, values: [null, value('M'), {}] }];
  remaining = [...broken, colour] as FilterGroup[];
  draw({}, remaining);
  await press('FILTER');
  expect(screen.getAllByRole('tab').map(({ props }) => props['aria-selected'])).toHaveLength(2);
  await openTab('Size');
  await tick(/^M/);
  expect(box(/^M/)).toBeChecked();
});

test('products stand in one, two or four columns', () => {
  const { page } = draw();
  const toggle = (name: string) => screen.getByRole('radio', { name });
  const choose = (name: string) => {
    fireEvent.press(toggle(name));
    expect(screen.getAllByRole('radio', { checked: true })).toEqual([toggle(name)]);
    expect(toggle(name)).toBeDisabled();
  };
  expect(toggle('Two per row')).toBeChecked();
  choose('Four per row');
  expect(page()).toMatchObject({ showMultipleProducts: true, showSingleProduct: false, numColumns: 4 });
  choose('One per row');
  expect(page()).toMatchObject({ showMultipleProducts: false, showSingleProduct: true, numColumns: 4 });
  choose('Two per row');
  expect(page()).toMatchObject({ showMultipleProducts: false, showSingleProduct: false });
});

test('a tick in a list narrows the products at once, and its end waits for APPLY', async () => {
  const { page } = draw();
  await press('FILTER');
  // The first group has a single value.
  await tick(/^M/);
  const filter = { size: { M: size.values[0] } };
  expect(page().filter).toEqual(filter);
  await press('CLOSE');
  expect(dot()).toBeTruthy();

  await press('FILTER');
  await tick(/^M/);
  expect(screen.queryByText('CLEAR ALL')).toBeNull();
  await press('CLOSE');
  expect(page().filter).toEqual(filter);
  expect(dot()).toBeNull();
  await press('FILTER');
  await press('APPLY');
  expect(page().filter).toEqual({});
});

test('a swatch waits for APPLY, and so does clearing', async () => {
  const { page } = draw();
  await press('FILTER');
  await openTab('Colour');
  await tick(/Navy/);
  await press('CLOSE');
  expect(page().filter).toBeUndefined();
  expect(dot()).toBeTruthy();

  await press('FILTER');
  await press('APPLY');
  const filter = { colour: { Navy: colour.values[0] } };
  expect(page().filter).toEqual(filter);
  await press('FILTER');
  await press('CLEAR ALL');
  expect(page().filter).toEqual(filter);
  await press('APPLY');
  expect(page().filter).toEqual({});
});

test('the groups follow the choice, and a value without products can only lose its tick', async () => {
  const { page } = draw();
  await press('FILTER');
  remaining = [stock, { ...size, values: [value('M', 0), value('L', 0)] }];
  await tick(/^M/);
  expect(screen.queryByRole('tab', { name: 'Colour' })).toBeNull();
  expect(page().bottomFilters).toMatchObject([stock, { id: 'size', empty: true }]);
  expect(box(/^L/)).toBeDisabled();
  // One that went from the group would not count.
  expect(screen.getByRole('tab', { name: /Size/ })).toHaveTextContent('Size1');
  await tick(/^M/);
  expect(box(/^M/)).toBeDisabled();
});

test('a hidden group has a tab and no values', async () => {
  draw();
  await press('FILTER');
  await openTab('Season');
  expect(screen.queryByRole('checkbox')).toBeNull();
});

test('views of one list take over from each other what is chosen, and open its filters once', async () => {
  const Views = (props: BlockViewProps) => {
    const isNarrowed = usePageState((state) => Boolean(state.filter));
    const isFiltering = usePageState((state) => state.isFilterModalShown === true);
    return (
      <>
        {(!isNarrowed || isFiltering) && <CollectionFilterBar {...props} />}
        {isNarrowed && <CollectionFilterBar {...props} />}
      </>
    );
  };
  const { page } = renderBlock(Views, { blockData: all });
  await press('FILTER');
  await openTab('Colour');
  await tick(/Navy/);
  await openTab('Size');
  await tick(/^M/);
  // Both bars are there.
  expect(page().filter).toEqual({ size: { M: size.values[0] } });
  expect(box(/^M/)).toBeChecked();
  await press('CLOSE');
  await press('FILTER');
  await press('APPLY');
  expect(page().filter).toEqual({
    colour: { Navy: colour.values[0] },
    size: { M: size.values[0] },
  });
});

test('another search has filters of its own', async () => {
  const Bar = (props: BlockViewProps) => {
    const isBroad = usePageState((state) => state.searchQuery === 'shirt');
    return <CollectionFilterBar {...props} blockData={isBroad ? all : [stock, size]} />;
  };
  const { page } = renderBlock(Bar, { pageState: { searchQuery: 'shirt' } });
  act(() => page().setPageStateVar('searchQuery', 'linen shirt'));
  await press('FILTER');
  expect(screen.getAllByRole('tab')).toHaveLength(2);
});
