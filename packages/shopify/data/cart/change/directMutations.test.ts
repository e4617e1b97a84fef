/*
 * Drives the requests that go beside the cart's queue against a mock shop, and checks what ends up
 * in the stored cart. Tests open the shop with one shirt in the bag, hold an answer back where
 * needed, change or drop the bag meanwhile, and then release the answer. That shows whether a late
 * answer overwrites something newer. The stored cart lives in app storage, which all the tests
 * share, so it is reset after each of them.
 */
import { appStorageApi, appStorageRestored } from '@plovista/core/state/appStorage';
import { createPageStateStore } from '@plovista/core/state/pageState';
import { welcomeDemoCustomers } from '../../../../../local-backend/shopify/customers/demo';
import { signIn } from '../../../../../local-backend/shopify/customers/sessions';
import { directShop, type Serve } from '../../../testing/directShop';
import { registerShopifyDataSource } from '../../ShopifyDataSource';
import { clearCart, getCart } from '../stored/storedCart';
import { syncCartById } from '../stored/syncCart';
import { allChangesMade } from './cartQueue';
import { manageShopifyCartMutation } from './changeInTurn';
import {
  addCartDeliveryAddress,
  cartBuyerIdentityUpdate,
  cartBuyerIdentityUpdateLite,
  cartDiscountCodesUpdate,
  cartGiftCardCodesRemove,
  cartGiftCardCodesUpdate,
} from './directMutations';

const giftCard = 'HVRN-GIFT-1000';

// Waits until app storage has been restored, so that restoring is over before a test stores a
// cart.
beforeAll(async () => {
  registerShopifyDataSource();
  await appStorageRestored;
});

beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation();
});

// A cart left in storage would reach the next test, and the last one counts on there being none.
afterEach(() => {
  jest.restoreAllMocks();
  appStorageApi().setState({ user: {}, country: null, shopifyCart: null });
});

/** A shop where the shopper has a shirt in the bag. `hold` keeps the answer of the next request back. */
async function openShopWithBag() {
  let gate: Promise<void> | undefined;
  const opened = directShop(async (_operation, serve: Serve) => {
    const held = gate;
    // The gate serves one request only. Clearing it before serving lets later requests pass while
    // this one is held. The shop does its work first and just the answer waits, so the shop can be
    // ahead of the phone.
    gate = undefined;
    const answered = await serve();
    await held;
    return answered;
  });
  const hold = () => {
    let release = () => {};
    // A promise runs its executor at once, so `release` is already the real resolver when it is
    // returned.
    gate = new Promise((resolve) => {
      release = resolve;
    });
    return release;
  };
  const add = (handle: string) =>
    manageShopifyCartMutation({ lineItemsToAdd: [{ variantId: opened.variantOf(handle).id, quantity: 1 }] });
  await add('white-oxford-button-down-shirt');
  // Drops the requests that filled the bag, so that a test sees just its own, as in `requests[0]`.
  opened.takeSent();
  return { ...opened, hold, add };
}

const cartId = () => getCart()?.id;

test('answers beside the queue are stored as they come', async () => {
  await openShopWithBag();
  await cartDiscountCodesUpdate({ discountCode: 'LINEN15' });
  // A list with entries wins over the single code, so 'ignored' is not sent. The two codes also
  // replace LINEN15 rather than join it.
  await cartDiscountCodesUpdate({ discountCode: 'ignored', discountCodeList: ['WELCOME10', 'EXPRESS'] });
  expect(getCart()?.discountCodes.map(({ code }) => code)).toEqual(['WELCOME10', 'EXPRESS']);

  const page = createPageStateStore({ pageId: 'cartPageCheckout' })().getState;
  const { cart } = await cartGiftCardCodesUpdate([giftCard], { updateCartPageStateRequired: true });
  expect([getCart(), page().blockData]).toEqual([cart, cart]);
  const ids = cart?.appliedGiftCards.map(({ id }) => id) ?? [];
  // The answer has no gift card any more, but the stored cart keeps it: the check below compares
  // with the cart from before the removal.
  const removed = await cartGiftCardCodesRemove(ids, { ignoreCartValidateAndSave: true });
  expect(removed).toMatchObject({ cart: { appliedGiftCards: [] }, userErrors: [] });
  expect(getCart()).toEqual(cart);
  expect(await cartGiftCardCodesUpdate(['unknown'])).toMatchObject({ userErrors: [{ code: 'INVALID' }] });
});

// The requests are wrapped in functions because the table is built before any bag exists.
// `cartId()` has to be read when the test runs.
test.each<[string, () => Promise<unknown>]>([
  ['gift card', () => cartGiftCardCodesUpdate([giftCard])],
  ['discount code', () => cartDiscountCodesUpdate({ discountCode: 'WELCOME10' })],
  ['cart read again', () => syncCartById(cartId())],
])('a late answer hides no line and brings back no bag: %s', async (_name, send) => {
  const { hold, add } = await openShopWithBag();
  // The held request was sent when the bag had one piece. If its answer were stored as it came,
  // the tie would vanish and the total would be 1 instead of 2.
  let release = hold();
  let late = send();
  await add('silk-knit-tie');
  release();
  await late;
  expect(getCart()?.totalQuantity).toBe(2);

  release = hold();
  late = send();
  // Gives the request time to set out, so that the bag is cleared while its answer is still
  // awaited.
  await new Promise((resolve) => setTimeout(resolve, 5));
  clearCart();
  release();
  await late;
  expect(getCart()).toBeNull();
});

test('a bag that the shop has lost is made again and paid with the gift card, but never in place of a newer one', async () => {
  const { shop, hold, add } = await openShopWithBag();
  const first = getCart();
  shop.carts.clear();
  const release = hold();
  const late = cartGiftCardCodesUpdate([giftCard]);
  // Adding the tie finds the old cart lost and makes a new one with shirt and tie, hence 2. When
  // the held refusal arrives, the stored id is no longer the one it was sent for, so nothing is
  // replaced again.
  await add('silk-knit-tie');
  const second = getCart();
  release();
  await late;
  expect(second?.totalQuantity).toBe(2);
  expect(getCart()).toBe(second);

  expect(second?.id).not.toBe(first?.id);

  // Now no newer cart stands in the way. The refusal leads to `replaceLostCart`, and the gift card
  // is sent once more for the new id. The errors returned are those of the second try, so the list
  // is empty.
  shop.carts.clear();
  const { cart, userErrors } = await cartGiftCardCodesUpdate([giftCard]);
  expect(userErrors).toEqual([]);
  expect(cart).toMatchObject({ totalQuantity: 2, appliedGiftCards: [{ lastCharacters: '1000' }] });
  expect(cart?.id).not.toBe(second?.id);
  expect(getCart()).toEqual(cart);
});

test('a checkout waits for a gift card that is on its way', async () => {
  const { hold } = await openShopWithBag();
  const release = hold();
  void cartGiftCardCodesUpdate([giftCard]);
  const order: string[] = [];
  const checkout = allChangesMade().then(() => order.push('checkout'));
  // A checkout that did not wait would finish within this pause and come before 'answer' in the
  // list.
  await new Promise((resolve) => setTimeout(resolve, 20));
  order.push('answer');
  release();
  await checkout;
  expect(order).toEqual(['answer', 'checkout']);
  expect(getCart()?.appliedGiftCards).toHaveLength(1);
});

test('a cart is read again by its id', async () => {
  const { shop, takeSent } = await openShopWithBag();
  const own = getCart();
  expect(await syncCartById('gid://shopify/Cart/unknown')).toBeNull();
  expect(await syncCartById()).toBeNull();
  expect(getCart()).toBe(own);
  expect(await syncCartById(own?.id)).toEqual(own);
  // Three calls but two requests: without an id, nothing is asked. The unknown id is asked for,
  // and its empty answer leaves the stored cart alone because it is about another one.
  expect(takeSent()).toEqual(['CurrentCart', 'CurrentCart']);

  // The cart was made for another country than the app now has, so reading it is followed by a
  // second request that tells it of AE.
  appStorageApi().setState({ shopifyCart: null, country: 'AE' });
  expect(await syncCartById(own?.id)).toMatchObject({ id: own?.id, buyerIdentity: { countryCode: 'AE' } });
  expect(takeSent()).toEqual(['CurrentCart', 'cartBuyerIdentityUpdate']);
  expect(getCart()?.buyerIdentity.countryCode).toBe('AE');

  // This time the lost cart is the stored one, so it goes from the phone, too.
  shop.carts.clear();
  expect(await syncCartById(own?.id)).toBeNull();
  expect(getCart()).toBeNull();
});

test('the cart learns who buys', async () => {
  const { shop } = await openShopWithBag();
  welcomeDemoCustomers(shop, new Date());
  const [customer] = shop.customers;
  if (!customer) throw new Error('The shop has no customer.');
  const buyer = { customerAccessToken: signIn(shop, customer).accessToken, phone: '+919800000000' };

  const stored = getCart();
  const { id, checkoutUrl } = stored ?? {};
  expect(await cartBuyerIdentityUpdateLite(buyer)).toEqual({ cart: { id, checkoutUrl } });
  expect(getCart()).toBe(stored);
  // The expected value is built after the awaited call, so `getCart()` reads the cart as the
  // update has stored it.
  expect(await cartBuyerIdentityUpdate(buyer)).toEqual({ cart: getCart(), userErrors: [] });
  expect(getCart()?.buyerIdentity).toMatchObject({ email: customer.email, phone: buyer.phone });
  expect(await cartBuyerIdentityUpdate({})).toBeUndefined();
});

test('a delivery address goes to the shop without what else its record holds, and is not stored', async () => {
  const { requests } = await openShopWithBag();
  const stored = getCart();
  const address = { address1: '1 Mill Lane', city: 'Pune', countryCode: 'IN' } as const;
  // `formatted` must not be sent, and the empty company becomes undefined, which `toEqual` treats
  // like a missing key.
  const record = { ...address, company: '', formatted: 'Pune' };
  expect(await addCartDeliveryAddress(record)).toMatchObject({
    cart: { delivery: { addresses: [{ selected: true, address }] } },
    userErrors: [],
  });
  expect(requests[0]?.variables.addresses).toEqual([
    { address: { deliveryAddress: address }, selected: true, oneTimeUse: false },
  ]);
  expect(getCart()).toBe(stored);
});

test('without a cart, nothing is sent', async () => {
  const { takeSent } = directShop();
  const buyer = { customerAccessToken: 'token' };
  expect(await cartBuyerIdentityUpdate(buyer)).toBeUndefined();
  expect(await cartBuyerIdentityUpdateLite(buyer)).toBeUndefined();
  // An empty list returns before the cart is looked up. With a code to set, the missing cart is an
  // error, as the rejection below shows.
  expect(await cartDiscountCodesUpdate({ discountCodeList: [] })).toBeUndefined();
  expect(await addCartDeliveryAddress({})).toEqual({ error: 'Cart ID not found' });
  expect(await cartGiftCardCodesUpdate([giftCard])).toEqual({ error: 'Error: Cart ID not found' });
  await expect(cartDiscountCodesUpdate({ discountCode: 'A' })).rejects.toThrow('no cart');
  expect(takeSent()).toEqual([]);
});
