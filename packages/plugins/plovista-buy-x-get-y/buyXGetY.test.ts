/*
 * Buys and removes products in a test shop through the real cart actions and compares the bag with
 * what the reward rules should leave in it. `activate` sets up five rules, of which only two can
 * ever give something, and `bag` marks rewards with a star to tell them from the same product
 * bought by the shopper. The later tests add other rules, such as free gifts or a swap, to see how
 * they act together with the rewards.
 */
import type { PluginRecord } from '@plovista/core/types';
import { addBagRule, removeBagRule } from '@plovista/shopify/actions/cart/bagRules';
import { cartActions } from '@plovista/shopify/actions/cart/cartActions';
import { allChangesMade } from '@plovista/shopify/data/cart/change/cartQueue';
import { getCart } from '@plovista/shopify/data/cart/stored/storedCart';
import { openShop } from '@plovista/shopify/testing/openShop';
import { freeGift } from '../plovista-free-gift/freeGift';
import { buyXGetYPlugin } from './buyXGetY';

const shop = openShop(cartActions);

const belt = 'full-grain-leather-belt';
const tie = 'silk-knit-tie';
const socks = 'ribbed-cotton-socks';
const square = 'linen-pocket-square';

/**
 * Encoded in base64, the older form of the ids, which the plugin has to turn back before it can
 * compare them with the bag.
 */
const variants = (...handles: string[]) =>
  handles.map((handle) => ({ variant_gid: btoa(shop.variantOf(handle).id) }));

/**
 * The first looks like an id but has no variant behind it, the second does not even look like one.
 * Rewards listed beside them must still arrive.
 */
const gone = [{ variant_gid: 'gid://shopify/ProductVariant/1' }, { variant_gid: 'socks' }];

/**
 * Switches on: socks for a belt and a tie, and for a belt or a tie a pocket square. Nobody has told the settings that the
 * shop no longer sells some rewards.
 */
function activate(trigger?: string): void {
  // Only the first two rules can come into force. The third requires nothing, which must not count
  // as fulfilled, the fourth requires variants that cannot be bought, and the fifth is off. A polo
  // in the bag would show that one of these three was applied.
  const free_gifts = [
    {
      status: true,
      products_required: variants(belt, tie),
      products_to_add: [...gone, ...variants(socks)],
      attributes: [{ key: '', value: '' }, { key: 'Offer' }],
    },
    {
      status: true,
      products_required: variants(belt, tie),
      products_required_condition: 'any',
      products_to_add: variants(square),
    },
    { status: true, products_required: [], products_to_add: variants('navy-pique-polo') },
    {
      status: true,
      products_required: [...variants(belt), ...gone],
      products_to_add: variants('navy-pique-polo'),
    },
    { status: false, products_required: variants(tie), products_to_add: variants('navy-pique-polo') },
  ];
  const plugin: PluginRecord = buyXGetYPlugin;
  plugin.activate({ id: plugin.id, settings: { trigger, free_gifts } });
}

const add = (handle: string) =>
  shop.run({ action: 'ADD_TO_CART_V2', params: { variant: { node: { id: shop.variantOf(handle).id } } } });
const lines = () => getCart()?.lines.nodes ?? [];
const takeOut = (handle: string) => {
  const line = lines().find(({ merchandise }) => merchandise.product.handle === handle);
  return shop.run({ action: 'UPDATE_CART_V2', params: { lineItemId: line?.id, quantity: 0 } });
};
/** What is in the bag, rewards with a star. */
const bag = () =>
  lines()
    .map(({ merchandise, quantity, attributes }) => {
      const isReward = attributes.some(({ key }) => key === 'plovista_buy_x_get_y');
      return `${quantity} ${merchandise.product.handle}${isReward ? '*' : ''}`;
    })
    .sort();

// Stock is refilled before each test because the last ones sell the socks out.
beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation();
  for (const handle of [belt, tie, socks, square]) shop.variantOf(handle).stock = 100;
});

// With the trigger, rewards join the shopper's own change; without it, they follow in a later one.
// The outcome must be the same.
describe.each(['pre-cart-response', undefined])('with the trigger %s', (trigger) => {
  beforeAll(() => activate(trigger));

  test('rewards come once, however quickly what earns them is bought, and go with it', async () => {
    // The three purchases overlap, so rewards are judged several times in a row. One already in
    // the bag must not be added again.
    await Promise.all([add(belt), add(tie), add(tie)]);
    expect(bag()).toEqual([`1 ${belt}`, `1 ${square}*`, `1 ${socks}*`, `2 ${tie}`].sort());
    // Without the belt the rule for both fails and the socks go, while the tie alone still earns
    // the square.
    await takeOut(belt);
    expect(bag()).toEqual([`1 ${square}*`, `2 ${tie}`].sort());
    await takeOut(tie);
    expect(bag()).toEqual([]);
  });

  test('what is bought at once with all that earns a reward is bought, whatever becomes of the reward', async () => {
    const lineItemsToAdd = [belt, tie].map((handle) => ({
      variantId: shop.variantOf(handle).id,
      quantity: 1,
    }));
    expect(await shop.run({ action: 'MANAGE_CART', params: { lineItemsToAdd } })).toMatchObject({
      status: 'success',
    });
    // Only the purchases are checked, since the rewards may or may not have come.
    expect(bag()).toEqual(expect.arrayContaining([`1 ${belt}`, `1 ${tie}`]));
  });

  test('what the shopper has bought is no reward, and stays', async () => {
    // Socks already in the bag are not added as a reward. They carry no mark either, so they stay
    // when the belt that would have earned them goes.
    await add(socks);
    await add(belt);
    await add(tie);
    expect(bag()).toEqual([`1 ${belt}`, `1 ${square}*`, `1 ${socks}`, `1 ${tie}`].sort());
    await takeOut(belt);
    expect(bag()).toEqual([`1 ${square}*`, `1 ${socks}`, `1 ${tie}`].sort());
  });
});

test('rewards are judged anew when the bag is opened', async () => {
  activate();
  await add(belt);
  const { id = '', lines: { nodes = [] } = {} } = getCart() ?? {};
  // On the web, where no rule asks.
  const web = shop.records.carts.get(id);
  // Removes the belt from the stored cart directly, so the app learns of it only when it opens the
  // bag. The square then has nothing left to earn it.
  if (web) web.lines = web.lines.filter((line) => line.id !== nodes[0]?.id);
  await shop.client().cartById(id);
  await allChangesMade();
  expect(bag()).toEqual([]);
});

test('what goes along with a change counts before the change is sent', async () => {
  activate('pre-cart-response');
  await add(belt);
  // As when a garment takes another size because a new one has come.
  addBagRule('swap', {
    about: 'sizes',
    // Turns the belt into socks within the same change that brings the tie. Rewards are judged by
    // the bag after the swap, so belt and tie never count as being together and the socks stay a
    // purchase without a star.
    rule: (change, { lines: { nodes } }) => ({
      ...change,
      lineItemsToUpdate: nodes
        .filter(({ merchandise }) => merchandise.product.handle === belt)
        .map(({ id }) => ({ id, variantId: shop.variantOf(socks).id })),
    }),
  });
  await add(tie);
  expect(bag()).toEqual([`1 ${square}*`, `1 ${socks}`, `1 ${tie}`].sort());
  // Otherwise the swap would go on in the tests below.
  removeBagRule('swap');
});

test('a gift can earn a reward, but the two don’t keep each other in a bag without anything else', async () => {
  const { id, product } = shop.variantOf(tie);
  const products = [{ product_gid: product.id, variant_gid: id }];
  const free_gifts = [{ name: 'Tie', status: true, type: 'always', products }];
  freeGift.activate({ id: freeGift.id, settings: { free_gifts } });
  activate();
  await add(socks);
  expect(bag()).toEqual([`1 ${square}*`, `1 ${socks}`, `1 ${tie}`].sort());
  // What remains is the tie, a gift, and the square that it earned. Neither is bought, so no rule
  // holds any longer and both leave.
  await takeOut(socks);
  expect(bag()).toEqual([]);
});

test.each([
  ['sold out', () => shop.variantOf(socks).id],
  ['no longer sold', () => 'gid://shopify/ProductVariant/1'],
])('a reward that is %s keeps no gift out of the bag', async (_name, rewardId) => {
  const { id, product } = shop.variantOf(tie);
  const products = [{ product_gid: product.id, variant_gid: id }];
  const gifts = [{ name: 'Tie', status: true, type: 'always', products }];
  freeGift.activate({ id: freeGift.id, settings: { free_gifts: gifts } });
  const reward = {
    status: true,
    products_required: variants(belt),
    products_to_add: [{ variant_gid: rewardId() }],
  };
  buyXGetYPlugin.activate({ id: buyXGetYPlugin.id, settings: { free_gifts: [reward] } });
  // The socks are sold out in both cases, though only the first offers them as a reward. The gift
  // must arrive although the reward cannot.
  shop.variantOf(socks).stock = 0;
  await add(belt);
  expect(bag()).toEqual([`1 ${belt}`, `1 ${tie}`]);
});
