/*
 * Renders a page of three blocks, the notice, the sale chips and the filter bar, then presses
 * buttons and reads the page state that results. The chips, the bar and the answer to the filter
 * request all draw on the one variable `groups`. A test that needs other groups has to set it
 * before it opens the page.
 */
import { registerViews, renderPage } from '@plovista/app/testing/page';
import type { FilterGroup } from '@plovista/shopify/hooks/filters/types';
import { answerMethods } from '@plovista/shopify/testing/answerMethods';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { CollectionFilterBar } from '../CollectionFilterBar';
import { NoExchangeTopBar } from './NoExchangeTopBar';
import { SaleCategoryFilter } from './SaleCategoryFilter';

/**
 * A value's id is the group's id, a dot and the label in lower case with its blanks kept: 'make'
 * and 'Custom Made' give 'make.custom made'. The expectations below spell these ids out, so a
 * changed label has to be changed there too.
 */
const group = (id: string, label: string, ...labels: string[]): FilterGroup => ({
  id,
  label,
  type: 'LIST',
  values: labels.map((label) => ({ id: `${id}.${label.toLowerCase()}`, label, count: 2, input: '{}' })),
});
const sizes = group('size', 'Size', 'M', 'L');
const kinds = group('kind', 'Category', 'Shirt', 'Suits');
const makes = group('make', 'Product Type', 'Custom Made', 'Ready to Ship');
/**
 * The page keeps its filter as group id, then value id, then the whole value.
 */
const custom = { make: { 'make.custom made': makes.values[0] } };
const ready = { make: { 'make.ready to ship': makes.values[1] } };

let groups: FilterGroup[] = [];
// The last test puts other groups in place, so each test starts from these again.
beforeEach(() => {
  groups = [kinds, sizes, makes];
});
answerMethods({
  // The groups are read when the request is made, not when this is set up, so a reassigned
  // `groups` reaches the answer.
  productFiltersNext: () => ({ data: { data: { collection: { products: { filters: groups } } } } }),
});

registerViews({
  notice: NoExchangeTopBar,
  // The page's own blockData holds the collection, so the groups are handed on here instead.
  chips: ({ BlockItemRender }) => <BlockItemRender block={{ name: 'chip-row' }} blockData={groups} />,
  'chip-row': SaleCategoryFilter,
  list: ({ BlockItemRender }) => <BlockItemRender block={{ name: 'bar' }} blockData={groups} />,
  bar: CollectionFilterBar,
});
/**
 * Without a template the field stays undefined, which is the second case of the first test.
 */
const openCollection = (template?: string) =>
  renderPage([{ name: 'notice' }, { name: 'chips' }, { name: 'list' }], {
    blockData: { collection: { plovista_collection_template: template && { value: template } } },
  });

const button = (name: string) => screen.getByRole('button', { name });
/**
 * The async act lets what the press sets going settle before the next expectation.
 */
const press = (name: string) => act(async () => fireEvent.press(button(name)));
const tick = (name: RegExp) => act(async () => fireEvent.press(screen.getByRole('checkbox', { name })));

test.each([['promo-banner'], [undefined]])('a collection of the kind %p is no sale', async (template) => {
  openCollection(template);
  // Lets pending work finish, so that the missing texts aren't just those of a page still loading.
  await act(async () => {});
  expect(screen.queryByText('NO RETURNS')).toBeNull();
  expect(screen.queryByText('CATEGORY')).toBeNull();
  expect(button('FILTER')).toBeTruthy();
});

test('made to order and ready to wear take turns, for the products and in the filters', async () => {
  const { page } = openCollection('sale');
  expect(screen.getByText('NO RETURNS')).toBeTruthy();
  await press('READY TO WEAR');
  expect(page().filter).toEqual(ready);
  expect(button('READY TO WEAR')).toBeSelected();
  await press('CUSTOM');
  // `toEqual` would fail if 'make.ready to ship' were still there beside it, so this also shows
  // that the first choice is gone.
  expect(page().filter).toEqual(custom);
  expect(button('READY TO WEAR')).not.toBeSelected();

  // The modal has to show the choice that was made on the chip, since both work on the same
  // filter.
  await press('FILTER');
  await act(async () => fireEvent.press(screen.getByRole('tab', { name: /Product Type/ })));
  expect(screen.getByRole('checkbox', { name: /Custom Made/ })).toBeChecked();
  expect(screen.getByRole('checkbox', { name: /Ready to Ship/ })).not.toBeChecked();
  await press('CLOSE');
  await press('CUSTOM');
  // A second press takes the choice back, and the emptied group goes with it: `{ make: {} }` would
  // fail here.
  expect(page().filter).toEqual({});
});

test('the sheet of sizes turns into that of categories, and counts once it is applied', async () => {
  const { page } = openCollection('sale');
  await press('SIZE');
  expect(screen.getByRole('header', { name: 'Size' })).toBeTruthy();
  await press('SIZE');
  expect(screen.queryByRole('header', { name: 'Size' })).toBeNull();
  await press('SIZE');
  await press('CATEGORY');
  // A single press on the other chip swaps the two flags, so the sheet stays open with new
  // content.
  expect(page()).toMatchObject({ showSaleSizeModal: false, showSaleCategoryModal: true });
  await tick(/SHIRT/);
  // A tick is only a draft: the dot shows it at once, but the page's filter waits for APPLY.
  expect(page().filter).toBeUndefined();
  expect(screen.getByTestId('filter-dot')).toBeTruthy();
  await press('APPLY');
  expect(page()).toMatchObject({
    showSaleCategoryModal: false,
    filter: { kind: { 'kind.shirt': kinds.values[0] } },
  });
});

test('a sale without sizes says so, and without made-to-order there is no chip for it', async () => {
  // There is no 'Size' group here and no 'Custom Made' value, which covers both halves of the
  // test's name.
  groups = [kinds, group('make', 'Product Type', 'Ready to Ship')];
  const { page } = openCollection('sale');
  await act(async () => {});
  expect(screen.queryByText('CUSTOM')).toBeNull();
  expect(screen.getByText('READY TO WEAR')).toBeTruthy();
  await press('SIZE');
  expect(screen.getByText('No Filters Found')).toBeTruthy();
  await press('APPLY');
  // With nothing to apply, APPLY leaves the sheet open.
  expect(page()).toMatchObject({ showSaleSizeModal: true });
});
