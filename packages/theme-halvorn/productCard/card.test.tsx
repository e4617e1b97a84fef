/*
 * Tests the product card from the outside: its labels, offers and prices, what a tap opens and
 * reports, and the frame that cardFrame gives it. A single shirt record is varied field by field
 * and drawn through draw, with shown listing which texts can be found. Analytics is replaced by a
 * mock, whose calls are read as the reports. Settings and money format are put back before each
 * test, since single tests change the format.
 */
import { renderBlock } from '@plovista/app/testing/page';
import type { UnknownRecord } from '@plovista/core/types';
import { shopConfig } from '@plovista/shopify/data/shop/shopConfig';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { theme } from '../../../shop/theme';
import { GoogleAnalytics } from '../analytics/GoogleAnalytics';
import { homeVisitSku } from '../bag/rules/offers';
import { setSettings } from '../settings';
import { cardFrame } from './cardFrame';
import { HvnProductCard } from './HvnProductCard';

// Jest moves this call above the imports, so the card already gets the mock when it is loaded.
jest.mock('../analytics/GoogleAnalytics');
const report = jest.mocked(GoogleAnalytics);

const rupees = (amount: string) => ({ minVariantPrice: { amount, currencyCode: 'INR' } });
/**
 * Wraps records the way the shop's API nests its lists.
 */
const edges = (...nodes: object[]) => ({ edges: nodes.map((node) => ({ node })) });
/**
 * Fields in more replace whole fields, so new variants take the place of the old ones instead of
 * joining them. A former price of 0.0 stands for a shirt that is not reduced. The number at the
 * end of the id is what the report later gives as item_id.
 */
const shirt = (more: UnknownRecord = {}) => ({
  node: {
    id: 'gid://shopify/Product/17',
    title: 'Oxford',
    handle: 'oxford',
    productType: 'Shirt',
    tags: [],
    images: edges({ url: 'https://shop/oxford_200x300.png?v=17' }, { url: 'https://shop/cuff.png' }),
    variants: edges({ id: 'v', title: '40', availableForSale: true }),
    priceRange: rupees('1990.0'),
    compareAtPriceRange: rupees('0.0'),
    ...more,
  },
});
/**
 * From 2490 down to 1990 is 500 less, a good 20 percent, which the card shows as "20% Off".
 */
const reduced = { compareAtPriceRange: rupees('2490.0') };

// The mock would otherwise keep the calls of earlier tests, and counting a single report would
// fail.
beforeEach(() => {
  report.mockClear();
  setSettings(theme.settings);
  shopConfig.set({ shop: { moneyFormat: '₹ {{amount}}' } });
});

/**
 * The options come last and can replace the attributes or the data altogether. The index of 7 is
 * what a tap has to hand on as the product's place.
 */
const draw = (more: UnknownRecord = {}, referrer: UnknownRecord = {}, options: object = {}) =>
  renderBlock(HvnProductCard, {
    attributes: {
      __experimentalDisableListItemParser: true,
      gridViewListing: true,
      productIndex: 7,
      referrer: { name: 'shirts', title: 'Shirts', ...referrer },
    },
    blockData: shirt(more),
    ...options,
  });
/**
 * Gives the texts back in the order in which they were asked for, not in that of the screen, so
 * expected lists follow labels and offers.
 */
const shown = (texts: (string | RegExp)[]) => texts.filter((text) => screen.queryByText(text) !== null);
const labels = ['Just In', 'Customisable', 'New', 'Sale'];
const offers = [/^Member Price/, 'ADD TO BAG'];

// Jeans with the customisable tag get no label, but with the semi-stitched one they do, so the
// type decides which tag counts. The last row has a tag for "New" as well, but a wishlist draws no
// labels; "Just In" lies on the picture and stays.
test.each<[UnknownRecord, UnknownRecord, string[]]>([
  [{ tags: ['product type_customisable', '__LABEL:new'], ...reduced }, {}, ['Customisable', 'New', 'Sale']],
  [{ productType: 'Jeans', tags: ['Product Type_Customisable'] }, {}, []],
  [{ productType: 'Jeans', tags: ['Product Type_Semi-Stitched'] }, {}, ['Customisable']],
  [{ tags: ['__label:New'], custom_just_in: { value: 'true' } }, { name: 'wishlist' }, ['Just In']],
])('%j in %j is labelled %j', (more, referrer, expected) => {
  draw(more, referrer);
  expect(shown(labels)).toEqual(expected);
});

// Two means the member price and the button, one means the button alone. A reduced shirt and the
// "Pair With" list lose the member price; the rows with 0 lose both.
test.each<[UnknownRecord, UnknownRecord, number]>([
  [{}, {}, 2],
  [reduced, {}, 1],
  [{}, { title: 'Pair With' }, 1],
  [{}, { name: 'wishlist' }, 0],
  [{ productType: 'Gift Card' }, {}, 0],
  [{ productType: 'membership' }, {}, 0],
  [{ variants: edges({ id: 'v', title: 'Visit', sku: homeVisitSku }) }, {}, 0],
])('%j in %j has so many offers below its price: %i', (more, referrer, count) => {
  draw(more, referrer);
  const all = shown(offers);
  expect(all).toHaveLength(count);
  if (count === 1) expect(all).toEqual(['ADD TO BAG']);
});

// A tenth off 1990 gives 1791. The second half changes the data of the card that is already drawn,
// so it also shows that the prices follow.
test('a price is in whole rupees, beside what members pay or what it has been before', () => {
  const { page } = draw();
  expect(screen.getByText('₹1990')).toBeVisible();
  expect(screen.getByText('Member Price ₹1791')).toBeVisible();
  act(() => page().setBlockData(shirt(reduced)));
  expect(screen.getByText('2,490')).toHaveStyle({ textDecorationLine: 'line-through' });
  expect(screen.getByText(/20% Off/)).toBeVisible();
});

// The same page state is given to a card in a row, which ignores it and keeps its title, and to
// one in a grid, which loses all its texts but "Just In". The picture's address shows the other
// size: "_200x300" has become "_x170", while the query after it is kept.
test('four in a row of a grid are nothing but pictures, in a size of their own', () => {
  const pageState = { showMultipleProducts: true };
  renderBlock(HvnProductCard, { attributes: { horizontal: true }, blockData: shirt(), pageState });
  screen.getByText('Oxford');
  screen.unmount();
  draw({ custom_just_in: { value: 'true' } }, {}, { pageState });
  expect(shown(['Oxford', ...labels, ...offers])).toEqual(['Just In']);
  expect(JSON.stringify(screen.toJSON())).toContain('https://shop/oxford_x170.png?v=17');
});

describe('a tap', () => {
  // The lock has to be started on the fake clock, or moving that clock on by three seconds would
  // not end it.
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  // The index travels as productInitialIndex on the card and arrives in the action as
  // initialItemIndex.
  const places = (actions: UnknownRecord[]) =>
    actions.map((action) => (action.params as UnknownRecord | undefined)?.initialItemIndex);

  test('on the card or on a picture opens the product at its place, once in three seconds', async () => {
    const { dispatched } = draw();
    // A function, so that the picture is looked up afresh after each redraw.
    const picture = () => screen.getByLabelText('Oxford, 1 / 2');
    // The first tap opens and locks, so the next two do nothing. After 3000 milliseconds the
    // picture opens the product again and locks the card in turn, which stops the last tap. That
    // makes two openings but a single report, since a tap on a picture does not go through the
    // card's own press.
    fireEvent.press(screen.getByText('Oxford'));
    fireEvent.press(screen.getByText('Oxford'));
    fireEvent.press(picture());
    expect(places(dispatched)).toEqual([7]);
    act(() => jest.advanceTimersByTime(3000));
    fireEvent.press(picture());
    fireEvent.press(screen.getByText('Oxford'));
    expect(places(dispatched)).toEqual([7, 7]);
    expect(report).toHaveBeenCalledTimes(1);
  });

  // A variant called "Default Title" is reported as "NA", and so is a missing colour. Of a list of
  // colours the first one is taken, here "Navy" out of "Navy" and "Ink".
  test.each<[string, UnknownRecord, UnknownRecord, UnknownRecord]>([
    ['a list', {}, {}, { item_variant: '40', item_category5: 'NA' }],
    [
      'the search',
      { custom_colour: { value: '["Navy","Ink"]' }, variants: edges({ id: 'v', title: 'Default Title' }) },
      { pageId: 'searchPage' },
      { item_variant: 'NA', item_category5: 'Navy' },
    ],
  ])('is reported with what was found in %s', (_, more, options, item) => {
    draw(more, {}, options);
    fireEvent.press(screen.getByText('Oxford'));
    const list = { item_list_id: 'shirts', item_list_name: 'Shirts' };
    const known = {
      ...list,
      item_id: '17',
      item_name: 'Oxford',
      item_brand: 'Halvorn',
      price: 1990,
      index: 0,
    };
    // The search page changes the list id of the event itself, while the item inside keeps
    // "shirts".
    expect(report).toHaveBeenCalledWith('select_item', {
      ...list,
      ...('pageId' in options && { item_list_id: 'search-page' }),
      items: [expect.objectContaining({ ...known, ...item })],
    });
  });

  // The text now reads in dollars and gives no rupees, so the price has to come from the plain
  // value of the product.
  test('is reported with the price in rupees where the shopper reads another currency', () => {
    shopConfig.set({ shop: { moneyFormat: '$ {{amount}}' } });
    draw();
    fireEvent.press(screen.getByText('Oxford'));
    expect(report.mock.lastCall?.[1]).toMatchObject({ items: [{ price: 1990 }] });
  });
});

// All widths are for a window of 400. Two cards of 198 leave 4 between them, and "Similar
// Products" keeps that width even where single products are chosen. A row under "Pair With" gets
// 400 / 1.95, about 205. Keys that a row does not name are not checked.
test.each([
  [{ showMultipleProducts: true }, {}, { width: 100 }],
  [{ gridViewListing: true }, {}, { width: 198 }],
  [{ gridViewListing: true, showSingleProduct: true }, {}, { width: '100%' }],
  [{ gridViewListing: true, showSingleProduct: true }, { title: 'Similar Products' }, { width: 198 }],
  [{ horizontal: true }, {}, { width: 200 }],
  [{ horizontal: true }, { title: 'Pair With' }, { width: 400 / 1.95, paddingBottom: 30 }],
  [{ horizontal: true }, { title: 'Recently Viewed', name: 'cart-page' }, { paddingBottom: 150 }],
  [{ isTablet: true }, {}, { width: 300 }],
  [{ horizontal: true, flashListComponent: true }, {}, { width: '100%' }],
])('a card with %j in %j takes %j', (look, referrer, frame) => {
  // The look is spread after these defaults, so a row states just what differs from a plain card
  // on a phone.
  const plain = { windowWidth: 400, isTablet: false, showSingleProduct: false, showMultipleProducts: false };
  expect(cardFrame({ ...plain, ...look, referrer })).toMatchObject(frame);
});
