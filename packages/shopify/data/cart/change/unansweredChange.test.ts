import { appStorageApi, appStorageRestored } from '@plovista/core/state/appStorage';
import type { AttributeInput } from '@shopify/hydrogen-react/storefront-api-types';
import { directShop } from '../../../testing/directShop';
import { runShopifyMethod } from '../../requests/runShopifyMethod';
import { registerShopifyDataSource } from '../../ShopifyDataSource';
import { getCutVariants } from '../stored/cutPieces';
import { getCart, saveCart } from '../stored/storedCart';
import { allChangesMade } from './cartQueue';
import { manageShopifyCartMutation } from './changeInTurn';

const shirt = 'white-oxford-button-down-shirt';
const tie = 'silk-knit-tie';
const socks = 'ribbed-cotton-socks';
const bag = () =>
  getCart()?.lines.nodes.map(({ merchandise, quantity }) => `${quantity} ${merchandise.product.handle}`);
beforeAll(async () => {
  registerShopifyDataSource();
  await appStorageRestored;
});
beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation();
  appStorageApi().setState({ user: {}, shopifyCart: null });
});

type Fate = 'ok' | 'request' | 'answer';
async function open() {
  const fates: [string, Fate][] = [];
  const opened = directShop(async (operation, serve) => {
    const fate = fates[0]?.[0] === operation ? fates.shift()?.[1] : 'ok';
    if (fate === 'request') throw new Error('request lost');
    const answered = await serve();
    if (fate === 'answer') throw new Error('answer lost');
    return answered;
  });
  const add = async (handle: string, extra?: string, attributes?: AttributeInput[]) => {
    const result = await manageShopifyCartMutation({
      lineItemsToAdd: [
        { variantId: opened.variantOf(handle).id, quantity: 1, attributes },
        ...(extra ? [{ variantId: extra, quantity: 1, isExtra: true }] : []),
      ],
    });
    return result?.errors ? 'failed' : 'made';
  };
  await add(shirt);
  return { ...opened, add, fates };
}

test.each<Fate>(['request', 'answer'])(
  'who adds again while the bag can’t be read has one after the first success, and two after the next (%s lost)',
  async (fate) => {
    const { add, fates } = await open();
    fates.push(['CartManage', fate], ['CurrentCart', 'request'], ['CurrentCart', 'request']);
    const told = [await add(tie), await add(tie), await add(tie)];
    expect(fates).toEqual([]);
    expect([told, bag()]).toEqual([
      ['failed', 'failed', 'made'],
      [`1 ${shirt}`, `1 ${tie}`],
    ]);
    await add(tie);
    expect(bag()).toEqual([`1 ${shirt}`, `2 ${tie}`]);
  },
);

test.each(['out of stock', 'no longer sold'])(
  'what was bought is known again though its gift is %s',
  async (state) => {
    const { add, fates, variantOf, shop } = await open();
    const gift = variantOf(socks);
    const { variant } = shop;
    if (state === 'out of stock') gift.stock = 0;
    else shop.variant = (id) => (id === gift.id ? undefined : variant(id));
    if (state !== 'out of stock') fates.push(['CartManage', 'ok']);
    fates.push(['CartManage', 'answer']);
    const told = await add(tie, gift.id);
    expect(fates).toEqual([]);
    expect([told, bag()]).toEqual(['made', [`1 ${shirt}`, `1 ${tie}`]]);
  },
);

test('who could not open the bag and adds again has one', async () => {
  const { add, fates } = await open();
  fates.push(['CartManage', 'answer'], ['CurrentCart', 'request'], ['CurrentCart', 'request']);
  const first = await add(tie);
  await runShopifyMethod('cartById', getCart()?.id).catch(() => {});
  expect(fates).toEqual([]);
  const second = await add(tie);
  expect([first, second, bag()]).toEqual(['failed', 'made', [`1 ${shirt}`, `1 ${tie}`]]);
});

test.each([
  ['is known in another cart', '_timestamp', 1],
  ['may have been there before, when nothing tells of its tap', 'Monogram', 2],
])('what has arrived without an answer %s', async (_, key, count) => {
  const { add, fates } = await open();
  const first = [{ key, value: '1' }];
  fates.push(['CartManage', 'answer'], ['CurrentCart', 'request']);
  expect(await add(tie, undefined, first)).toBe('failed');
  // The bag that is saved with the customer takes its place, with all that was in it.
  saveCart(null);
  await add(tie, undefined, first);
  await add(tie, undefined, [{ key, value: key === '_timestamp' ? '2' : '1' }]);
  expect(bag()).toEqual([`${count} ${tie}`]);
});

test('what has arrived without an answer takes the place of its line that had sold out', async () => {
  const { add, fates, variantOf } = await open();
  const addAt = (time: string) => add(tie, undefined, [{ key: '_timestamp', value: time }]);
  await addAt('1');
  variantOf(tie).stock = 0;
  await add(shirt);
  expect(bag()).toEqual([`2 ${shirt}`, `0 ${tie}`]);
  variantOf(tie).stock = 5;
  fates.push(['CartManage', 'answer'], ['CurrentCart', 'request']);
  expect([await addAt('2'), await addAt('3')]).toEqual(['failed', 'made']);
  await allChangesMade();
  expect(bag()).toEqual([`2 ${shirt}`, `1 ${tie}`]);
});

test.each([
  ['the answer gets lost', 'answer'],
  ['another phone has taken out what was to leave', 'ok'],
] as const)('a number that the shopper has chosen is no cut of the shop’s, also when %s', async (_, fate) => {
  const { add, fates, shop, variantOf } = await open();
  for (let count = 0; count < 3; count += 1) await add(tie);
  const [first, second] = getCart()?.lines.nodes.map(({ id }) => id) ?? [];
  if (!first || !second) throw new Error('The bag lacks a line');
  variantOf(tie).stock = 2;
  fates.push(['CartManage', fate]);
  if (fate === 'ok') for (const cart of shop.carts.values()) cart.lines.shift();
  const lineItemsToUpdate = [
    { id: first, quantity: 0 },
    { id: second, quantity: 2 },
  ];
  await manageShopifyCartMutation({ lineItemsToUpdate });
  expect([bag(), getCutVariants()]).toEqual([[`2 ${tie}`], []]);
});
