import { cartActions } from '@plovista/shopify/actions/cart/cartActions';
import { couponActions } from '@plovista/shopify/actions/coupon/couponActions';
import { keepHistory, soldHistory, toPast } from '@plovista/shopify/data/cart/past/cartHistory';
import {
  clearCart,
  getCart,
  saveCart,
  shopifyCartToLegacyCart,
} from '@plovista/shopify/data/cart/stored/storedCart';
import type { ShopifyCart } from '@plovista/shopify/data/client/documents/types';
import { openShop } from '@plovista/shopify/testing/openShop';
import sumBy from 'lodash/sumBy';
import { isMembershipInCart } from '../../membership/join/joinMembership';
import { setSettings } from '../../settings';
import { findChanges } from './findChanges';
import { joinLines } from './joinLines';

const shop = openShop({ ...cartActions, ...couponActions });
const toOther = (cart: ShopifyCart) => ({ ...cart, lines: cart.lines.nodes, history: [] });

test('joined bags keep all that the shop still sells, and the note', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const saved = await shop.fillBag('full-grain-leather-belt');
  clearCart();
  await shop.fillBag('silk-knit-tie', 'white-oxford-button-down-shirt');
  await shop.run({ action: 'MANAGE_CART', params: { cartNoteToUpdate: 'Ring twice' } });
  const { variant } = shop.records;
  const gone = shop.variantOf('silk-knit-tie').id;
  shop.records.variant = (id) => (id === gone ? undefined : variant(id));
  const other = getCart();
  if (!other) throw new Error('There is no bag');
  const { lines, note } = await joinLines(saved, toOther(other));
  expect(lines.nodes.map(({ merchandise }) => merchandise.product.handle)).toEqual([
    'full-grain-leather-belt',
    'white-oxford-button-down-shirt',
  ]);
  expect(note).toBe('Ring twice');
});

test('a bag that never reached the saved one takes nothing from what another phone adds there', async () => {
  const saved = await shop.fillBag('full-grain-leather-belt');
  clearCart();
  const own = await shop.fillBag('silk-knit-tie');
  const other = { ...toOther(own), history: [toPast(own)] };
  const line = jest.spyOn(globalThis, 'fetch').mockRejectedValue(new Error('offline'));
  await expect(joinLines(saved, other)).rejects.toThrow();
  line.mockRestore();
  saveCart(saved);
  const { lines } = await joinLines(await shop.fillBag('silk-knit-tie', 'silk-knit-tie'), other);
  expect(lines.nodes.map(({ quantity }) => quantity)).toEqual([1, 2]);
});

test.each([
  ['the one of the saved bag', 1, 'WELCOME10'],
  ['the one of this phone', -1, 'EXPRESS'],
])('of two codes the newer one stays: %s', async (_, minutes, code) => {
  const fill = async (coupon: string) => {
    clearCart();
    await shop.fillBag('silk-knit-tie');
    await shop.run({ action: 'APPLY_COUPON', params: { coupon } });
    const cart = getCart();
    if (!cart) throw new Error('There is no bag');
    return cart;
  };
  const saved = await fill('WELCOME10');
  const own = await fill('EXPRESS');
  const updatedAt = new Date(Date.parse(own.updatedAt) + minutes * 60_000).toISOString();
  const { discountCodes } = await joinLines({ ...saved, updatedAt }, toOther(own));
  expect(discountCodes).toEqual([{ applicable: true, code }]);
});

test('a garment that two phones had in common stays one, though each has given it a new time since', async () => {
  clearCart();
  const saved = await shop.fillBag('white-oxford-button-down-shirt', 'silk-knit-tie');
  const history = [{ ...toPast(saved), mark: 'common' }];
  const renewed = (time: string) =>
    saved.lines.nodes.map((line) => ({
      ...line,
      attributes: [...line.attributes, { key: '_timestamp', value: time }],
    }));
  const cart = {
    ...saved,
    attributes: [{ key: '_bag', value: 'common' }],
    lines: { ...saved.lines, nodes: renewed('1') },
  };
  const { lines } = await joinLines(cart, { lines: renewed('2'), history });
  expect(lines.nodes.map(({ quantity }) => quantity)).toEqual([1, 1]);
  const later = await joinLines(cart, { lines: renewed('2').slice(1), history });
  expect(later.lines.nodes.map(({ merchandise }) => merchandise.product.handle)).toEqual(['silk-knit-tie']);
});

test('a garment that two phones bring at the same moment comes once, though each has given it another time', async () => {
  clearCart();
  const saved = await shop.fillBag('full-grain-leather-belt');
  const variantId = shop.variantOf('silk-knit-tie').id;
  const customAttributes = [{ key: '_timestamp', value: '1' }];
  const lineItemsToAdd = [{ variantId, quantity: 2, customAttributes }];
  await shop.run({ action: 'MANAGE_CART', params: { lineItemsToAdd } });
  const ties = (getCart()?.lines.nodes ?? []).filter(({ merchandise }) => merchandise.id === variantId);
  const own = ties.map((line) => ({ ...line, attributes: [{ key: '_timestamp', value: '2' }] }));
  const { lines } = await joinLines(saved, { lines: own, history: [] });
  expect(lines.nodes.map(({ quantity }) => quantity).sort()).toEqual([1, 2]);
});

test('a garment that came into both bags with the same tap is one, though the cart tells of no common past', async () => {
  clearCart();
  const saved = await shop.fillBag('silk-knit-tie');
  const nodes = saved.lines.nodes.map((line) => ({
    ...line,
    attributes: [{ key: '_timestamp', value: '1' }],
  }));
  const cart = { ...saved, lines: { ...saved.lines, nodes } };
  const more = nodes.map((line) => ({ ...line, quantity: 3 }));
  for (const [lines, count] of [
    [nodes, 1],
    [more, 3],
  ] as const) {
    const joined = await joinLines(cart, { lines: [...lines], history: [], atLogin: {} });
    expect(sumBy(joined.lines.nodes, 'quantity')).toBe(count);
  }
});

test('what two phones have put into a forgotten bag within one second stays', async () => {
  clearCart();
  const all = await shop.fillBag(
    'silk-knit-tie',
    'white-oxford-button-down-shirt',
    'full-grain-leather-belt',
  );
  const [tie, shirt, belt] = all.lines.nodes;
  if (!tie || !shirt || !belt) throw new Error('The bag lacks something');
  const lines = [tie, shirt];
  clearCart();
  const remade = await shop.fillBag('silk-knit-tie', 'full-grain-leather-belt');
  const past = [toPast(all, [tie, belt])];
  const cart = { ...remade, attributes: keepHistory(remade, [], past) };
  const joined = await joinLines(cart, { lines, history: [toPast(all, lines)] });
  expect(joined.lines.nodes).toHaveLength(3);
});

test('what each phone adds stays, though both have given the same new size to a garment like it', async () => {
  clearCart();
  const saved = await shop.fillBag('white-oxford-button-down-shirt');
  const past = { ...toPast(saved), mark: 'forgotten' };
  const shirts = (...designs: string[]) =>
    saved.lines.nodes.flatMap((line) =>
      designs.map((value) => ({ ...line, attributes: [{ key: 'design', value }] })),
    );
  const cart = {
    ...saved,
    attributes: keepHistory(saved, [], [past]),
    lines: { ...saved.lines, nodes: shirts('resized', 'first') },
  };
  const { lines } = await joinLines(cart, { lines: shirts('resized', 'second'), history: [past] });
  expect(lines.nodes.map(({ attributes }) => attributes[0]?.value)).toContain('second');
});

test.each(['1.5', '-1'])('a past that others have given %s pieces of a garment costs none', async (count) => {
  clearCart();
  const saved = await shop.fillBag('silk-knit-tie');
  clearCart();
  const own = await shop.fillBag('silk-knit-tie', 'white-oxford-button-down-shirt');
  const past = { ...toPast(own), mark: 'common' };
  const attributes = keepHistory(saved, [], [past]).map(({ key, value }) => ({
    key,
    value: value.replaceAll('*1', `*${count}`),
  }));
  const { lines } = await joinLines({ ...saved, attributes }, { ...toOther(own), history: [past] });
  expect(lines.nodes.map(({ quantity }) => quantity)).toEqual([1, 1]);
});

test('two bags that each hold the membership make one with one', async () => {
  clearCart();
  const saved = await shop.fillBag('the-outfit-membership');
  const [line] = saved.lines.nodes;
  setSettings({ membership_product_variant: line?.merchandise.id });
  const { lines } = await joinLines(saved, { ...toOther(saved), atLogin: {} });
  expect(lines.nodes.map(({ quantity }) => quantity)).toEqual([1]);
  // One that has sold out there is none.
  const nodes = saved.lines.nodes.map((own) => ({ ...own, quantity: 0 }));
  const soldOut = { ...saved, lines: { nodes } };
  expect(findChanges(soldOut, { ...toOther(saved), atLogin: {} }).lineItemsToAdd).toHaveLength(1);
  expect(isMembershipInCart(shopifyCartToLegacyCart(soldOut))).toBe(false);
  expect(isMembershipInCart(shopifyCartToLegacyCart(saved))).toBe(true);
});

test('a phone whose bag is five bags old brings nothing of it once that was sold', async () => {
  clearCart();
  const saved = await shop.fillBag('full-grain-leather-belt');
  clearCart();
  const own = await shop.fillBag('silk-knit-tie');
  const past = toPast(own);
  const later = [5, 4, 3, 2, 1].map((age) => ({ ...past, mark: `bag ${age}`, pieces: {} }));
  const cart = { ...saved, attributes: keepHistory(saved, [], [...later, { ...past, pieces: {} }]) };
  const { lines } = await joinLines(cart, { ...toOther(own), history: [past] });
  expect(lines.nodes.map(({ merchandise }) => merchandise.product.handle)).toEqual([
    'full-grain-leather-belt',
  ]);
});

test('a phone that went on with a bag after another one had taken it over and was sold brings only what came since', async () => {
  clearCart();
  const saved = await shop.fillBag('full-grain-leather-belt');
  clearCart();
  const before = await shop.fillBag('silk-knit-tie');
  const paid = { ...before, id: 'paid', attributes: keepHistory(before, [], [toPast(before)]) };
  const own = await shop.fillBag('white-oxford-button-down-shirt');
  const { lines } = await joinLines(
    { ...saved, attributes: keepHistory(saved, [], soldHistory(paid)) },
    { ...toOther(own), history: [{ ...toPast(own), updatedAt: '2100-01-01T00:00:00Z' }] },
  );
  expect(lines.nodes.map(({ merchandise }) => merchandise.product.handle)).toEqual([
    'full-grain-leather-belt',
    'white-oxford-button-down-shirt',
  ]);
});

test('a garment that was sold in a new design leaves the former one to the next', async () => {
  clearCart();
  const saved = await shop.fillBag('full-grain-leather-belt');
  clearCart();
  const paid = await shop.fillBag('white-oxford-button-down-shirt');
  const [former] = paid.lines.nodes;
  if (!former) throw new Error('There is no shirt');
  const redesigned = { ...former, attributes: [{ key: 'design', value: 'new' }] };
  const cart = { ...saved, attributes: keepHistory(saved, [], soldHistory(paid)) };
  const sold = {
    ...toPast(paid, [redesigned, former]),
    updatedAt: '2100-01-01T00:00:00Z',
    isSold: true as const,
  };
  const { lines } = await joinLines(cart, { lines: [former], history: [sold] });
  expect(lines.nodes.map(({ merchandise }) => merchandise.product.handle)).toEqual([
    'full-grain-leather-belt',
    'white-oxford-button-down-shirt',
  ]);
});
