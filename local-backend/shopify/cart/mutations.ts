/*
 * Holds the mutations that create and change carts, which live in shop.carts and are changed in
 * place. Changes of an existing cart, metafields apart, are wrapped in changing: it finds the cart
 * by its id, runs the change, and on success stamps the time and fits the lines to the stock
 * again. A new cart is built up by the same helpers, but is stored only when none of them reports
 * an error.
 */
import type {
  AttributeInput,
  CartBuyerIdentityInput,
  CartInput,
  CartLineInput,
  CartLineUpdateInput,
  CartMetafieldsSetInput,
  CartSelectableAddressInput,
  CartSelectableAddressUpdateInput,
  CartSelectedDeliveryOptionInput,
} from '@shopify/hydrogen-react/storefront-api-types';
import { addressFrom } from '../customers/address';
import { customerOf } from '../customers/sessions';
import { gid } from '../ids';
import type { Context, Shop } from '../shop';
import { moment } from '../time';
import { type Attribute, type Cart, type DeliveryAddress, emptyCart } from './cart';
import { deliveryOptions } from './delivery';
import { addLines, meetStock, removeLines, updateLines } from './lines';
import { done, type Outcome, refused } from './outcome';

interface CartArgs {
  cartId: string;
}

/**
 * A change must check its input before it writes to the cart: changing hides the cart from an
 * answer with errors, but it does not undo anything.
 */
type Change<Args> = (cart: Cart, args: Args, context: Context) => Outcome;

/** A mutation of a cart that exists: it runs the change and answers with the cart as it is then. */
const changing =
  <Args>(change: Change<Args>) =>
  (_root: unknown, args: Args & CartArgs, context: Context) => {
    const cart = context.shop.carts.get(args.cartId);
    if (!cart) return { cart: null, ...refused('INVALID', ['cartId'], 'The cart does not exist.') };
    const outcome = change(cart, args, context);
    if (outcome.userErrors.length) return { cart: null, ...outcome };
    cart.updatedAt = moment();
    // A line the change has warned of already is not warned of twice. meetStock runs after the
    // change, so it sees the new quantities, and adds the warnings for the remaining lines.
    const told = outcome.warnings.map(({ target }) => target);
    const others = meetStock(cart).filter(({ target }) => !told.includes(target));
    return { cart, userErrors: [], warnings: [...outcome.warnings, ...others] };
  };

const attributesFrom = (attributes: readonly AttributeInput[] | null | undefined): Attribute[] =>
  (attributes ?? []).map(({ key, value }) => ({ key, value }));

function identify(shop: Shop, cart: Cart, given: CartBuyerIdentityInput, path: readonly string[]): Outcome {
  const { customerAccessToken: token, countryCode, email, phone, preferences } = given;
  const customer = token ? customerOf(shop, token) : null;
  // Refused before anything is written, so a bad token leaves the buyer as before.
  if (token && !customer)
    return refused('INVALID', [...path, 'customerAccessToken'], 'The customer is not signed in.');
  const { buyer } = cart;
  // Undefined and null differ here. A token, email or phone left out keeps what the cart has,
  // while null takes it away; an email or phone left out is taken from a newly given customer
  // first. For countryCode and the wallets, null counts as left out.
  cart.buyer = {
    customer: token === undefined ? buyer.customer : (customer ?? null),
    countryCode: countryCode ?? buyer.countryCode,
    email: email === undefined ? (customer?.email ?? buyer.email) : email,
    phone: phone === undefined ? (customer?.phone ?? buyer.phone) : phone,
    wallets: preferences?.wallet ?? buyer.wallets,
  };
  return done;
}

const applyGiftCards = (
  shop: Shop,
  cart: Cart,
  codes: readonly string[],
  path: readonly string[],
): Outcome => {
  // Spaces around a code and its case do not matter: " ab12 " finds the card AB12.
  const cards = codes.map((code) =>
    shop.giftCards.find((card) => card.code.toLowerCase() === code.trim().toLowerCase()),
  );
  // Finds a code without a card as well as a card with nothing left on it. Only the first such
  // code is reported, and its place in cards is also its place in codes, which the path needs.
  const unknown = cards.findIndex((card) => !card?.balance);
  if (unknown >= 0)
    return refused('INVALID', [...path, String(unknown)], 'This gift card is not valid or has been used up.');
  // The new cards replace the old ones, so an empty list of codes takes all of them off.
  cart.giftCards = cards.flatMap((card) => card ?? []);
  return done;
};

/** Only one address can be the one to deliver to. */
const select = (cart: Cart, chosen: DeliveryAddress) => {
  for (const entry of cart.addresses) entry.selected = entry === chosen;
};

function deliveryAddress(
  cart: Cart,
  { copyFromCustomerAddressId: id, deliveryAddress: given }: CartSelectableAddressInput['address'],
  before?: DeliveryAddress,
) {
  // Looks only among the addresses of the cart's customer, so identify has to come first when both
  // are given. An id that is not found gives no address to copy, and an address written out goes
  // before a copied one.
  const own = cart.buyer.customer?.addresses.find((address) => address.id === id);
  return { __typename: 'CartDeliveryAddress' as const, ...addressFrom(given ?? own ?? {}, before?.address) };
}

function addAddresses(shop: Shop, cart: Cart, inputs: readonly CartSelectableAddressInput[]): Outcome {
  for (const { address, selected, oneTimeUse } of inputs) {
    const entry = {
      id: gid('CartSelectableAddress', shop.newKey('address')),
      address: deliveryAddress(cart, address),
      selected: false,
      oneTimeUse: oneTimeUse ?? false,
    };
    cart.addresses.push(entry);
    // The length is read after the push, so 1 means the cart's first address: it is selected
    // unless the input says false. Later ones have to ask for it.
    if (selected ?? cart.addresses.length === 1) select(cart, entry);
  }
  return done;
}

function updateAddresses(cart: Cart, inputs: readonly CartSelectableAddressUpdateInput[]): Outcome {
  // All ids are checked before the first address changes, so one unknown id stops the whole
  // update.
  const unknown = inputs.findIndex(({ id }) => !cart.addresses.some((entry) => entry.id === id));
  if (unknown >= 0) {
    return refused(
      'INVALID_DELIVERY_ADDRESS_ID',
      ['addresses', String(unknown), 'id'],
      'The cart has no such address.',
    );
  }
  for (const { id, address, selected, oneTimeUse } of inputs) {
    const entry = cart.addresses.find((own) => own.id === id);
    if (!entry) continue;
    if (address) entry.address = deliveryAddress(cart, address, entry);
    entry.oneTimeUse = oneTimeUse ?? entry.oneTimeUse;
    // When several inputs ask to be selected, the last one wins. Null or nothing leaves the
    // selection alone, and false can leave the cart with no selected address.
    if (selected) select(cart, entry);
    else if (selected === false) entry.selected = false;
  }
  return done;
}

function chooseDelivery(cart: Cart, choices: readonly CartSelectedDeliveryOptionInput[]): Outcome {
  // The last choice counts, as a cart has one delivery group at most. An empty list gives
  // undefined, which is no option's handle and is refused below; so is any handle when the cart
  // has nothing to ship.
  const handle = choices.at(-1)?.deliveryOptionHandle;
  if (!deliveryOptions(cart).some((option) => option.handle === handle)) {
    return refused('INVALID_DELIVERY_OPTION', ['selectedDeliveryOptions'], 'This delivery is not on offer.');
  }
  cart.delivery = handle;
  return done;
}

function createCart(_root: unknown, { input }: { input?: CartInput | null }, { shop, country }: Context) {
  const { lines, attributes, note, discountCodes, giftCardCodes, buyerIdentity, delivery } = input ?? {};
  const cart = emptyCart(shop.newKey('cart'), country ?? 'IN');
  // The order matters: the customer has to be in the cart before addAddresses can copy one of that
  // customer's addresses. A step runs even if an earlier one failed, so the answer has the errors
  // of all of them.
  const outcomes = [
    identify(shop, cart, buyerIdentity ?? {}, ['input', 'buyerIdentity']),
    addLines(shop, cart, lines ?? [], ['input', 'lines']),
    applyGiftCards(shop, cart, giftCardCodes ?? [], ['input', 'giftCardCodes']),
    addAddresses(shop, cart, delivery?.addresses ?? []),
  ];
  cart.attributes = attributesFrom(attributes);
  cart.note = note ?? '';
  cart.codes = discountCodes ?? [];
  const userErrors = outcomes.flatMap((outcome) => outcome.userErrors);
  // The cart may be half filled here, but it is not in shop.carts yet, so it is simply dropped.
  if (userErrors.length) return { cart: null, userErrors, warnings: [] };
  shop.carts.set(cart.id, cart);
  return { cart, userErrors, warnings: outcomes.flatMap((outcome) => outcome.warnings) };
}

/**
 * For changes that cannot fail. The values replace whole fields of the cart; nothing is merged.
 */
const set = (cart: Cart, values: Partial<Cart>): Outcome => {
  Object.assign(cart, values);
  return done;
};

function setMetafields(
  _root: unknown,
  { metafields }: { metafields: CartMetafieldsSetInput[] },
  { shop }: Context,
) {
  for (const { ownerId, key, value } of metafields) {
    // Each metafield names its own cart, so one call can reach several; an ownerId without a cart
    // is passed over.
    const cart = shop.carts.get(ownerId);
    // A key without a namespace gets the custom one: size becomes custom.size, while care.size
    // stays as it is. The other metafields of the cart are kept.
    if (cart) cart.metafields = { ...cart.metafields, [key.includes('.') ? key : `custom.${key}`]: value };
  }
  return { userErrors: [] };
}

/**
 * New discount codes replace the old ones without blanks and repeats: A, A and a space leave just
 * A, and null clears the list. Removing gift cards or addresses passes over ids the cart does not
 * have, whereas cartLinesRemove refuses them.
 */
export const cartMutations = {
  cartCreate: createCart,
  cartLinesAdd: changing<{ lines: CartLineInput[] }>((cart, { lines }, { shop }) =>
    addLines(shop, cart, lines, ['lines']),
  ),
  cartLinesUpdate: changing<{ lines: CartLineUpdateInput[] }>((cart, { lines }, { shop }) =>
    updateLines(shop, cart, lines),
  ),
  cartLinesRemove: changing<{ lineIds: string[] }>((cart, { lineIds }) => removeLines(cart, lineIds)),
  cartAttributesUpdate: changing<{ attributes: AttributeInput[] }>((cart, { attributes }) =>
    set(cart, { attributes: attributesFrom(attributes) }),
  ),
  cartNoteUpdate: changing<{ note: string }>((cart, { note }) => set(cart, { note })),
  cartDiscountCodesUpdate: changing<{ discountCodes?: string[] | null }>((cart, { discountCodes }) =>
    set(cart, { codes: [...new Set(discountCodes)].filter((code) => code.trim()) }),
  ),
  cartGiftCardCodesUpdate: changing<{ giftCardCodes: string[] }>((cart, { giftCardCodes }, { shop }) =>
    applyGiftCards(shop, cart, giftCardCodes, ['giftCardCodes']),
  ),
  cartGiftCardCodesRemove: changing<{ appliedGiftCardIds: string[] }>((cart, { appliedGiftCardIds: ids }) =>
    set(cart, { giftCards: cart.giftCards.filter(({ id }) => !ids.includes(id)) }),
  ),
  cartBuyerIdentityUpdate: changing<{ buyerIdentity: CartBuyerIdentityInput }>(
    (cart, { buyerIdentity }, { shop }) => identify(shop, cart, buyerIdentity, ['buyerIdentity']),
  ),
  cartDeliveryAddressesAdd: changing<{ addresses: CartSelectableAddressInput[] }>(
    (cart, { addresses }, { shop }) => addAddresses(shop, cart, addresses),
  ),
  cartDeliveryAddressesUpdate: changing<{ addresses: CartSelectableAddressUpdateInput[] }>(
    (cart, { addresses }) => updateAddresses(cart, addresses),
  ),
  cartDeliveryAddressesRemove: changing<{ addressIds: string[] }>((cart, { addressIds }) =>
    set(cart, { addresses: cart.addresses.filter(({ id }) => !addressIds.includes(id)) }),
  ),
  cartSelectedDeliveryOptionsUpdate: changing<{ selectedDeliveryOptions: CartSelectedDeliveryOptionInput[] }>(
    (cart, { selectedDeliveryOptions }) => chooseDelivery(cart, selectedDeliveryOptions),
  ),
  cartMetafieldsSet: setMetafields,
};
