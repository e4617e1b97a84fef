import { handleAction } from '@plovista/app/actions/handleAction';
import type { ActionRecord, UnknownRecord } from '@plovista/core/types';
import { cartActions } from '@plovista/shopify/actions/cart/cartActions';
import { allChangesMade } from '@plovista/shopify/data/cart/change/cartQueue';
import { getCart } from '@plovista/shopify/data/cart/stored/storedCart';
import { openShop } from '@plovista/shopify/testing/openShop';
import type { Product } from '../../../local-backend/shopify/catalogue/records';
import { bagActions } from './actions/bagActions';
import { buildLineAttributes } from './actions/buildLineAttributes';
import { activateBag } from './activateBag';
import { dateBag, dayOfVisit } from './dateBag';
import { findLinesToDrop } from './rules/findLinesToDrop';
import { resizeBag } from './rules/resizeBag';

const shop = openShop({ ...cartActions, ...bagActions });

const chinos = 'garment-dyed-casual-chinos';
const madeShirt = 'white-oxford-button-down-shirt';
const readyShirt = 'white-everyday-oxford-shirt';
const hemmedTag = 'Product Type_Hemming';

beforeAll(activateBag);

function productOf(handle: string): Product {
  const product = shop.records.products.find((one) => one.handle === handle);
  if (!product) throw new Error(`There is no product "${handle}".`);
  return product;
}

function variantOf(handle: string, title: string) {
  const variant = productOf(handle).variants.find((one) => one.title === title);
  if (!variant) throw new Error(`"${handle}" has no variant "${title}".`);
  return variant;
}

/** A garment as its page holds it, in the variant with this title. */
function chosen(handle: string, title: string, pageState: UnknownRecord = {}) {
  const { id, tags, productType } = productOf(handle);
  const variant = variantOf(handle, title);
  const selectedOptions = [...variant.selectedOptions];
  return {
    product: { node: { id, title: productOf(handle).title, tags: [...tags], productType } },
    pageState: {
      isSizeSaved: true,
      selectedSize: selectedOptions.find(({ name }) => name === 'Size')?.value,
      variant: { node: { id: variant.id, title, selectedOptions } },
      ...pageState,
    },
  };
}

/** Lets the shopper have the answer, and the other garments follow the new one. */
async function run(
  action: string,
  handle: string,
  title: string,
  pageState?: UnknownRecord,
  params?: UnknownRecord,
) {
  const page = chosen(handle, title, pageState);
  const onAction = (next: ActionRecord) => shop.run(next, page.pageState);
  const result = await shop.run(
    { action, params: { product: page.product, onAction, ...params } },
    page.pageState,
  );
  await allChangesMade();
  return result;
}

const add = (
  ...garment: [handle: string, title: string, pageState?: UnknownRecord, params?: UnknownRecord]
) => run('HVN_CUSTOM_ADD_TO_CART', ...garment);

const lines = () => getCart()?.lines.nodes ?? [];
const attributesOf = (index: number) =>
  Object.fromEntries(lines()[index]?.attributes.map(({ key, value }) => [key, value]) ?? []);
const bag = () => lines().map(({ merchandise, quantity }) => `${quantity} ${merchandise.title}`);

test('a garment to one’s own measures loses these only when the next one comes in a standard size', async () => {
  const fitsProfile = { type: 'CUSTOM' };
  // The profile of who has just been measured may not be there yet.
  await add(chinos, 'Khaki / 30', { productAttributes: { customSize: 'Waist 79' } });
  expect(attributesOf(0)).toHaveProperty('type', 'custom');
  await add(chinos, 'Khaki / 30', { fitsProfile });
  expect(attributesOf(0)).toHaveProperty('customSize', 'Waist 79');
  await add(chinos, 'Navy / 36');
  expect(attributesOf(0)).toMatchObject({ '_Size?': '36', type: 'standard' });
  expect(attributesOf(0)).not.toHaveProperty('customSize');
});

test('a garment brings the day of the visit along, and no page has to change the bag for that', async () => {
  await add(chinos, 'Khaki / 30');
  shop.dispatched.length = 0;
  dateBag();
  expect([getCart()?.attributes, shop.dispatched]).toEqual([expect.arrayContaining([dayOfVisit()]), []]);
});

test('garments of one type share size and fit, each in its own colour', async () => {
  await add(chinos, 'Khaki / 30');
  await add(chinos, 'Navy / 30');
  await add(readyShirt, 'White / L');
  expect(bag()).toEqual(['1 Khaki / 30', '1 Navy / 30', '1 White / L']);

  await add(chinos, 'Navy / 36', { fitsProfile: { type: 'CUSTOM' } });
  expect(bag()).toEqual(['1 Khaki / 36', '1 Navy / 36', '1 White / L', '1 Navy / 36']);
  const trousers = [0, 1, 3].map(attributesOf);
  for (const attributes of trousers) expect(attributes).toMatchObject({ '_Size?': '36', type: 'custom' });
  expect(new Set(trousers.map(({ _timestamp }) => _timestamp)).size).toBe(3);
  expect(attributesOf(2)).toMatchObject({ '_Shirt Size?': 'L', type: 'READY_TO_WEAR' });
});

test('a garment that can’t be had in the new size stays as it is, and can then be taken out', async () => {
  variantOf(chinos, 'Khaki / 34').stock = 0;
  variantOf(chinos, 'Navy / 34').stock = 2;
  await add(chinos, 'Khaki / 30');
  await add(chinos, 'Navy / 30');
  await add(chinos, 'Navy / 30');
  const khaki = lines()[0];

  await add(chinos, 'Navy / 34');
  // The second navy pair is one more than there are.
  expect(bag()).toEqual(['1 Khaki / 30', '1 Navy / 34', '1 Navy / 30', '1 Navy / 34']);
  expect(lines()[0]?.attributes).toEqual(khaki?.attributes);
  const { product, pageState } = chosen(chinos, 'Navy / 34');
  expect(findLinesToDrop({ product, variant: pageState.variant })).toEqual([khaki?.id]);
  expect(findLinesToDrop({ product, variant: undefined })).toEqual([]);
});

test('jackets go together when they are finished alike, and trousers change none', async () => {
  const jacket = (_designType: string) => ({ productAttributes: { _designType } });
  const semi = 'Product Type-Semi-Stitched';
  variantOf('navy-hopsack-blazer', 'Navy / 42').stock = 9;
  await add('navy-hopsack-blazer', 'Navy / 40', jacket(semi));
  await add('sand-unstructured-linen-blazer', 'Sand / 40', jacket(hemmedTag));
  await add(chinos, 'Khaki / 36');
  expect(bag()).toEqual(['1 Navy / 40', '1 Sand / 40', '1 Khaki / 36']);
  await add('charcoal-windowpane-sport-jacket', 'Charcoal / 42', jacket(semi));
  expect(bag().slice(0, 2)).toEqual(['1 Navy / 42', '1 Sand / 40']);
});

test('a change that others have made of the bag is left to them', async () => {
  await add(chinos, 'Khaki / 30');
  await add(chinos, 'Navy / 30');
  await add(chinos, 'Khaki / 30');
  const [updated = '', removed = '', own = ''] = lines().map(({ id }) => id);
  const { product, pageState } = chosen(chinos, 'Navy / 36');
  const change = {
    lineItemsToAdd: [{ variantId: variantOf(chinos, 'Navy / 36').id, product, variant: pageState.variant }],
    lineItemsToUpdate: [{ id: updated, quantity: 2 }],
    lineItemsToRemove: [removed],
  };
  const bagNow = { attributes: [], lines: { nodes: lines() } };
  expect(resizeBag(change, bagNow).lineItemsToUpdate).toEqual([
    ...change.lineItemsToUpdate,
    expect.objectContaining({ id: own, variantId: variantOf(chinos, 'Khaki / 36').id }),
  ]);
  const withoutNew = { ...change, lineItemsToAdd: [] };
  expect(resizeBag(withoutNew, bagNow)).toBe(withoutNew);
});

test('what was asked for just before another garment came is not undone by it', async () => {
  await add(chinos, 'Khaki / 30');
  const lineItemId = lines()[0]?.id;
  const design = { productAttributes: { hem: 'Turn-Up' } };
  await Promise.all([
    run('HVN_CUSTOM_UPDATE_CART', chinos, 'Khaki / 30', design, { lineItemId }),
    shop.run({ action: 'UPDATE_CART_V2', params: { lineItemId, quantity: 3 } }),
    add(chinos, 'Navy / 30'),
    add(chinos, 'Khaki / 36'),
  ]);
  expect(bag()).toEqual(['3 Khaki / 36', '1 Navy / 36', '1 Khaki / 36']);
  expect(attributesOf(0)).toMatchObject({ hem: 'Turn-Up', '_Size?': '36' });

  await Promise.all([
    shop.run({ action: 'UPDATE_CART_V2', params: { lineItemId, quantity: 2 } }),
    run('HVN_CUSTOM_UPDATE_CART', chinos, 'Khaki / 36', {}, { lineItemId }),
  ]);
  expect(bag()[0]).toBe('2 Khaki / 36');
});

const gift = { 'Recipient name': 'Nisha', _timestamp: '1' };

test.each<[string, Parameters<typeof buildLineAttributes>, string[]]>([
  ['a shirt to wear', [{}, '40', false, 'Shirt', true], ['type READY_TO_WEAR', '_Shirt Size? 40']],
  [
    'a shirt to sew',
    [{ collar: 'Spread' }, '40', false, 'Shirt', false],
    ['collar Spread', '_Shirt Size? m', 'type standard'],
  ],
  [
    'a shirt in a size without a letter',
    [{}, '41', true, 'Shirt', false],
    ['_Shirt Size? 41', 'type custom'],
  ],
  [
    'trousers of a page that knows nothing more',
    [undefined, '32', false, 'Chinos', false],
    ['_Size? 32', 'type standard'],
  ],
  ['a garment without a size', [{}, undefined, false, 'Bundi', false], ['_Size? ', 'type standard']],
  ['a gift card', [gift, '', false, 'Gift Card', true], ['Recipient name Nisha']],
])('the line of %s says what the tailors need', (_name, garment, expected) => {
  const attributes = buildLineAttributes(...garment);
  const times = ['_timestamp', '_abc'];
  expect(attributes.flatMap(({ key, value }) => (times.includes(key) ? [] : `${key} ${value}`))).toEqual(
    expected,
  );
  expect(attributes.findLast(({ key }) => key === '_timestamp')?.value).toMatch(/^\d{13}$/);
});

test('a garment without a saved size asks for one first, unless the customiser has sent it', async () => {
  const asked = jest.fn();
  const page = chosen(madeShirt, 'White', { isSizeSaved: false, selectedSize: '40' });
  const onAction = (next: ActionRecord) => shop.run(next, page.pageState);
  const tap = (action: string, params: UnknownRecord = {}) =>
    handleAction(
      { action, params: { product: page.product, onAction, ...params } },
      { pageState: page.pageState, coreDispatch: asked },
    );
  await tap('HVN_CUSTOM_ADD_TO_CART');
  await tap('HVN_CUSTOM_UPDATE_CART', { stateKey: 'hvnSizeEditModal' });
  expect(asked.mock.calls).toEqual([
    [{ type: 'SET_PAGE_VAR', name: 'sizora', value: true }],
    [{ type: 'SET_PAGE_VAR', name: 'hvnSizeEditModal', value: true }],
  ]);
  expect(bag()).toEqual([]);
  expect(await tap('HVN_CUSTOM_ADD_TO_CART', { fromWeb: true })).toMatchObject({ status: 'success' });
  expect(attributesOf(0)).toMatchObject({ '_Shirt Size?': 'm', type: 'standard' });

  // What failed is told, and never tried again without the garment's size.
  shop.backend.faults.push({ match: '/shopify', status: 503 });
  jest.spyOn(console, 'error').mockImplementationOnce(() => {});
  shop.dispatched.length = 0;
  expect(await tap('HVN_CUSTOM_ADD_TO_CART', { fromWeb: true })).toMatchObject({ status: 'fail' });
  expect(shop.dispatched.map(({ action }) => action)).toEqual(['HVN_CUSTOM_ADD_TO_CART', 'ADD_TO_CART_V2']);
});

test('a size that is saved for other garments does not settle one without a size', async () => {
  const unsized = { isSizeSaved: true, selectedSize: undefined };
  await add(madeShirt, 'White', unsized);
  await add(readyShirt, 'White / L', { ...unsized, fitsProfile: { type: 'CUSTOM' } });
  expect(bag()).toEqual([]);
  await add(madeShirt, 'White', { ...unsized, fitsProfile: { type: 'CUSTOM' } });
  expect(bag()).toEqual(['1 White']);

  const lineItemId = lines()[0]?.id;
  await run('HVN_CUSTOM_UPDATE_CART', madeShirt, 'White', unsized, { lineItemId });
  expect(attributesOf(0)).toHaveProperty('type', 'custom');
});

test('a ready-made garment waits for the shopper to choose its size', async () => {
  await add(readyShirt, 'White / L', { isSizeSaved: false, selectedSize: undefined });
  expect(bag()).toEqual([]);
  await add(readyShirt, 'White / L', { isSizeSaved: false });
  expect(bag()).toEqual(['1 White / L']);
});

test('a line that is changed keeps its quantity and its colour, and goes to the new size', async () => {
  await add(chinos, 'Navy / 30');
  const lineItemId = lines()[0]?.id;
  await shop.run({ action: 'UPDATE_CART_V2', params: { lineItemId, quantity: 2 } });
  await run(
    'HVN_CUSTOM_UPDATE_CART',
    chinos,
    'Khaki / 36',
    { productAttributes: { hem: 'Turn-Up' } },
    { lineItemId },
  );
  expect(bag()).toEqual(['2 Navy / 36']);
  expect(attributesOf(0)).toMatchObject({ hem: 'Turn-Up', '_Size?': '36' });
});
