/*
 * Resolves the fields of a cart, its lines, its buyer and its delivery for the storefront API.
 * Amounts come from costOf, and lines are joined to their share of it before they are paged,
 * because the resolvers of a line read the cost from the line itself. Delivery shows as one group
 * at most, and only once the cart has a destination.
 */
import { hasMetafields, shopUrl } from '../catalogue/metafields';
import { gid } from '../ids';
import { money } from '../money';
import { type PageArgs, page } from '../paging';
import type { Context } from '../shop';
import {
  type Attribute,
  type Buyer,
  type Cart,
  type CartLine,
  type DeliveryAddress,
  destination,
} from './cart';
import { type CartCost, costOf, isValid, type LineCost } from './cost';
import { chosenDelivery, type DeliveryOption, deliveryOptions } from './delivery';
import { cartAllocation } from './savings';

const attributeOf = ({ attributes }: { attributes: readonly Attribute[] }, { key }: { key: string }) =>
  attributes.find((attribute) => attribute.key === key) ?? null;

/** Those of a line, with the shop's address as it is reached. */
export const lineAttributes = (
  { attributes }: { attributes: readonly Attribute[] },
  _args: unknown,
  { url }: Context,
): Attribute[] => attributes.map(({ key, value }) => ({ key, value: value.replaceAll(shopUrl, url) }));

/** A line with what it costs in its cart. */
interface PricedLine extends CartLine {
  cost: LineCost;
}

/**
 * The cost is looked up by the line object itself, not by its id, so it has to be worked out from
 * this same cart; a copy of a line would find nothing. A line without a cost is left out.
 */
const priced = ({ lines }: Cart, cost: CartCost): PricedLine[] =>
  lines.flatMap((line) => {
    const own = cost.lines.get(line);
    return own ? { ...line, cost: own } : [];
  });

/** The cart's cost, under the API's new name for it and the old one. */
function cartCost(cart: Cart) {
  const { subtotal, total } = costOf(cart);
  return {
    subtotalAmount: money(subtotal),
    totalAmount: money(total),
    checkoutChargeAmount: money(total),
    subtotalAmountEstimated: false,
    totalAmountEstimated: true,
  };
}

/**
 * The price before a sale for count pieces, by default for the whole line: 3 pieces at a
 * compareAtPrice of 50000 give 150000 paise, and a count of 1 gives 50000.
 */
const beforeSale = ({ variant, quantity }: CartLine, count = quantity) =>
  variant.compareAtPrice === undefined ? null : money(variant.compareAtPrice * count);

/**
 * The price is taken out before the rest is spread, so the bare number in paise does not go out
 * beside estimatedCost.
 */
const option = ({ price, ...delivery }: DeliveryOption) => ({
  ...delivery,
  code: delivery.handle,
  estimatedCost: money(price),
  deliveryMethodType: 'SHIPPING',
});

/** Goods travel together, as soon as it is known where to. */
function deliveryGroups(cart: Cart) {
  const address = destination(cart);
  const chosen = chosenDelivery(cart);
  if (!address || !chosen) return [];
  const id = gid('CartDeliveryGroup', cart.token);
  // Lines that need no shipping are still in the cart's own lines, but not in this group.
  const lines = priced(cart, costOf(cart)).filter(({ variant }) => variant.requiresShipping);
  return [
    {
      id,
      groupType: 'ONE_TIME_PURCHASE',
      deliveryAddress: { ...address, __typename: 'MailingAddress', id: gid('MailingAddress', cart.token) },
      deliveryOptions: deliveryOptions(cart).map(option),
      selectedDeliveryOption: option(chosen),
      // A function, so that the lines of the group are paged by the arguments the query gives for
      // them.
      cartLines: (args: PageArgs) => page(lines, args),
    },
  ];
}

export const cartTypes = {
  Cart: {
    ...hasMetafields,
    attribute: attributeOf,
    note: ({ note }: Cart) => note,
    checkoutUrl: ({ token }: Cart, _args: unknown, { url }: Context) => `${url}/checkouts/cn/${token}`,
    totalQuantity: ({ lines }: Cart) => lines.reduce((total, { quantity }) => total + quantity, 0),
    cost: cartCost,
    estimatedCost: cartCost,
    lines: (cart: Cart, args: PageArgs) => page(priced(cart, costOf(cart)), args),
    discountCodes: (cart: Cart) => {
      const cost = costOf(cart);
      // A code that isValid turns down stays in the list and is marked as not applicable.
      return cart.codes.map((code) => ({ code, applicable: isValid(code, cost) }));
    },
    discountAllocations: (cart: Cart) => costOf(cart).savings.map(cartAllocation),
    appliedGiftCards: (cart: Cart) =>
      costOf(cart).giftCards.map(({ card: { id, code, balance }, amount }) => ({
        id,
        lastCharacters: code.slice(-4),
        balance: money(balance),
        balanceV2: money(balance),
        amountUsed: money(amount),
        amountUsedV2: money(amount),
        presentmentAmountUsed: money(amount),
      })),
    buyerIdentity: ({ buyer }: Cart) => buyer,
    // The cart itself stands in for CartDelivery, whose resolver below reads the addresses from
    // it.
    delivery: (cart: Cart) => cart,
    deliveryGroups: (cart: Cart, args: PageArgs) => page(deliveryGroups(cart), args),
  },
  CartDelivery: {
    // Only selected: true narrows the list; false, null or no argument gives every address.
    addresses: ({ addresses }: Cart, { selected }: { selected?: boolean | null }): DeliveryAddress[] =>
      addresses.filter((address) => !selected || address.selected),
  },
  CartBuyerIdentity: {
    preferences: ({ wallets }: Buyer) => ({ wallet: wallets }),
  },
  CartLine: {
    attribute: attributeOf,
    attributes: lineAttributes,
    merchandise: ({ variant }: CartLine) => variant,
    // Needs a line that went through priced, since a bare CartLine has no cost to read.
    discountAllocations: ({ cost }: PricedLine) => cost.savings.map(cartAllocation),
    cost: (line: PricedLine) => ({
      amountPerQuantity: money(line.variant.price),
      compareAtAmountPerQuantity: beforeSale(line, 1),
      subtotalAmount: money(line.cost.subtotal),
      totalAmount: money(line.cost.total),
    }),
    estimatedCost: (line: PricedLine) => ({
      amount: money(line.variant.price),
      compareAtAmount: beforeSale(line, 1),
      subtotalAmount: money(line.cost.subtotal),
      totalAmount: money(line.cost.total),
    }),
  },
};
