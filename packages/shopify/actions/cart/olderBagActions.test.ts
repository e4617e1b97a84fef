/*
 * Tests `chooseVariant` by itself, then runs the older add and quantity actions against a test
 * shop. That second part shares one shop, its stored cart, the plug-in settings and the `told`
 * list. `run` sends each action for the same polo, and the outcome is read from the action's
 * answer, the cart and the events noted in `told`.
 */
import { analytics } from '@plovista/core/analytics/analytics';
import { addFilter, defaultHooks } from '@plovista/core/hooks/bus';
import { onEvent } from '@plovista/core/hooks/events';
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import type { UnknownRecord } from '@plovista/core/types';
import { getCart } from '../../data/cart/stored/storedCart';
import type { VariantEdge } from '../../data/catalogue/productRecord';
import { configureShop } from '../../testing/configureShop';
import { openShop } from '../../testing/openShop';
import { cartActions } from './cartActions';
import { chooseVariant } from './olderBagActions';

const white = { node: { id: 'white' } };
const blue = { node: { id: 'blue', availableForSale: false } };
/**
 * A separate object from `white` with the same id. As the table compares with `toBe`, it shows
 * that the page's own entry is returned, not the edge of the product.
 */
const chosen = { ...white, variationSelected: true };
const product = (...edges: VariantEdge[]) => ({ variants: { edges } });

test.each<[string, Parameters<typeof chooseVariant>, unknown]>([
  ['the only one of a product', [product(white), false], white],
  ['the one that its page shows', [{ node: product(white, blue), variants: [chosen] }, false], chosen],
  ['none that nobody chose', [{ node: product(white, blue), variants: [white] }, false], /select/],
  ['none of several in a list', [{ node: product(white, blue), variants: [chosen] }, true], /select/],
  ['none that is sold out', [product(blue), true], /not available/],
  ['none of a product without any', [{}, true], /not available/],
])('a tap adds %s', (_name, args, expected) => {
  // A refusal comes back as a text for the shopper instead of being thrown, which is why a pattern
  // can be matched against the result.
  const variant = chooseVariant(...args);
  if (expected instanceof RegExp) expect(variant).toMatch(expected);
  else expect(variant).toBe(expected);
});

describe('in the older kit', () => {
  const shop = openShop(cartActions);
  jest.spyOn(analytics, 'track').mockImplementation();
  jest.spyOn(console, 'error').mockImplementation();

  const told: string[] = [];
  onEvent('cart.add', ({ quantity }) => told.push(`add ${quantity}`));
  onEvent('cart.update', (checkout) => told.push(`update ${checkout?.lineItems?.edges[0]?.node.quantity}`));

  // The polo is sent with its first variant alone, so no choice is needed. `day` becomes the Date
  // attribute of the line, which lets a test put the same variant in twice as two lines.
  const run = (action: string, params: UnknownRecord = {}, day = 'Friday') => {
    const polo = shop.records.products.find(({ handle }) => handle === 'navy-pique-polo');
    const edges = polo?.variants.slice(0, 1).map(({ id }) => ({ node: { id } }));
    const node = { id: polo?.id, title: polo?.title, variants: { edges } };
    const pageState = { productAttributes: { Date: day } };
    return shop.run({ action, params: { product: { node }, ...params } }, pageState);
  };
  const quantity = () => getCart()?.totalQuantity ?? 0;

  beforeEach(() => {
    appPluginStoreApi().setState({ plugins: {} });
    // Emptied in place, because the listeners above hold on to this very array. The bag is not
    // emptied in this hook, though the tests count on starting without lines.
    told.length = 0;
  });

  test('a product goes in, changes its number and leaves', async () => {
    expect(await run('ADD_TO_CART')).toEqual({ status: 'success', message: 'Added to cart' });
    expect(getCart()?.lines.nodes[0]?.attributes).toEqual([
      { key: 'plovista_checkout', value: 'v3' },
      { key: 'Date', value: 'Friday' },
      { key: '_plovista', value: 'true' },
    ]);
    expect(await run('UPDATE_CART_QUANTITY', { quantity: '3' })).toBeUndefined();
    expect(quantity()).toBe(3);
    expect(await run('UPDATE_CART_QUANTITY', { quantity: '0' })).toBeUndefined();
    expect(quantity()).toBe(0);
    // Going to 0 tells no `cart.update`, or a third entry would stand here.
    expect(told).toEqual(['add 1', 'update 3']);
  });

  test('what was not done is a failure', async () => {
    expect(await run('UPDATE_CART_QUANTITY', { quantity: 2 })).toMatchObject({ status: 'fail' });
    await run('ADD_TO_CART');
    const settings = {
      limit_number_of_unique_products_in_cart: '1',
      max_limit_of_unique_products_in_cart: '1',
    };
    // Set only now, so that the first add gets in. With a limit of 1 and one line in the bag,
    // adding the same polo again is refused, and so is a mere change of its number.
    configureShop(settings);
    const limit = { status: 'fail', message: 'Max limit reached' };
    expect(await run('ADD_TO_CART')).toEqual(limit);
    expect(await run('UPDATE_CART_QUANTITY', { quantity: 2 })).toEqual(limit);

    // The limit has to go first, or the next refusals would carry its message and not that of the
    // failing backend.
    appPluginStoreApi().setState({ plugins: {} });
    shop.backend.faults.push({ match: '/shopify', status: 503 });
    const failed = { status: 'fail', message: 'Something went wrong' };
    expect(await run('ADD_TO_CART')).toEqual(failed);
    expect(await run('UPDATE_CART_QUANTITY', { quantity: 0 })).toEqual(failed);
    expect(quantity()).toBe(1);
    expect(told).toEqual(['add 1']);
  });

  test('a line that has sold out hides no other one from the limit', async () => {
    await run('ADD_TO_CART');
    await shop.sellOut('navy-pique-polo');
    // Stock is put back so that the Monday polo can go in, while the Friday line stays at 0.
    shop.variantOf('navy-pique-polo').stock = 5;
    await run('ADD_TO_CART', {}, 'Monday');
    configureShop({
      limit_number_of_unique_products_in_cart: '1',
      max_limit_of_unique_products_in_cart: '1',
    });
    expect(await run('ADD_TO_CART')).toEqual({ status: 'fail', message: 'Max limit reached' });
    // The line at 0 stands first, and the limit of 1 still has to find the Monday line behind it.
    expect(getCart()?.lines.nodes.map((line) => line.quantity)).toEqual([0, 1]);
  });

  test('a plug-in can stop an add', async () => {
    addFilter('shopify-add-to-cart-params', 'test', async () => undefined);
    expect(await run('ADD_TO_CART')).toMatchObject({ status: 'fail' });
    // The hooks are shared beyond this test, and a filter left behind would go on stopping adds.
    defaultHooks.removeFilter('shopify-add-to-cart-params', 'test');
    expect(quantity()).toBe(0);
  });
});
