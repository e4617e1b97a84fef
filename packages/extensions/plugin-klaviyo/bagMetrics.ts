/*
 * Turns a bag into the records of three metrics: checkout started, bag viewed and purchase. The
 * first two return their record, or undefined when there is no bag to tell of, while a purchase is
 * sent from here through recordEvent. The small readers each take one field from a line; mapped
 * over the same lines they give parallel lists, where one index means one line throughout.
 */
import { getUser } from '@plovista/core/services/user';
import type { UnknownRecord } from '@plovista/core/types';
import sumBy from 'lodash/sumBy';
import type { Bag, BagLine, EventContext } from './eventContext';
import { recordEvent } from './recordEvent';
import { decimalPrice, idText, source } from './texts';

/**
 * Asks for lineItems alone, so it takes a whole bag as well as the bare lines of an event.
 */
const linesOf = ({ lineItems }: Pick<Bag, 'lineItems'>): BagLine[] => lineItems.edges.map(({ node }) => node);

const priceOf = ({ variant }: BagLine) => decimalPrice(variant.price.amount);
const productId = ({ variant }: BagLine) => idText(variant.product.id);
const variantId = ({ variant }: BagLine) => idText(variant.id);
const brandOf = ({ variant }: BagLine) => variant.product.vendor;
const imageOf = ({ variant }: BagLine) => variant.image?.url;
const titleOf = ({ title }: BagLine) => title;
const quantityOf = ({ quantity }: BagLine) => String(quantity);

export function checkoutStarted({ cart }: EventContext): UnknownRecord | undefined {
  if (!cart) return undefined;
  // 'Item Count' is the number of lines, not of pieces: lines of 2 and 3 pieces give '2' here,
  // whereas TotalItems of a placed order gives '5'.
  const lines = linesOf(cart);
  const { firstName, lastName } = getUser() ?? {};
  return {
    currency: cart.totalPrice?.currencyCode,
    TotalPrice: decimalPrice(cart.totalPrice?.amount),
    'Item Count': String(lines.length),
    ItemNames: lines.map(titleOf),
    'Customer first name': firstName,
    'Customer last name': lastName,
    CheckoutURL: cart.webUrl,
    Items: lines.map((line) => ({
      Id: productId(line),
      Price: priceOf(line),
      Brand: brandOf(line),
      ProductName: line.title,
      ProductType: line.variant.product.productType,
      ProductUrl: line.variant.product.onlineStoreUrl ?? '',
      ProductImageURL: imageOf(line),
      Quantity: quantityOf(line),
      VariantID: variantId(line),
    })),
    Source: source(),
  };
}

/**
 * Reads the lines and the total from the event itself, not from its cart.
 */
export function bagViewed({ lineItems, totalPrice }: EventContext): UnknownRecord | undefined {
  if (!lineItems) return undefined;
  const lines = linesOf({ lineItems });
  return {
    currency: totalPrice?.currencyCode,
    TotalPrice: Number(totalPrice?.amount),
    ProductQuantity: String(lines.length),
    Price: lines.map(priceOf),
    ProductID: lines.map(productId),
    Name: lines.map(titleOf),
    VariationID: lines.map(variantId),
    Brand: lines.map(brandOf),
    Source: source(),
  };
}

/** An order that was paid at the shop itself comes without the bag. */
const orderOf = (cart: Bag) => cart.order ?? (cart.orderNumber ? cart : undefined);

/**
 * OrderId carries the order's number and OrderNumber the text of its id. The check for undefined
 * keeps the word 'undefined' from being sent as a number.
 */
const orderNames = (cart: Bag) => {
  const { id, orderNumber } = orderOf(cart) ?? {};
  return {
    OrderId: orderNumber === undefined ? undefined : String(orderNumber),
    OrderNumber: idText(id) ?? '',
  };
};

/**
 * Repeats the order's names for each line, so that a record can be understood alone. The currency
 * is that of the line's own price.
 */
const itemPurchased = (cart: Bag, line: BagLine): UnknownRecord => ({
  ...orderNames(cart),
  OrderName: orderOf(cart)?.name,
  ImageURL: imageOf(line),
  Price: priceOf(line),
  ProductID: productId(line),
  Quantity: quantityOf(line),
  ProductTitle: line.title,
  VariationID: variantId(line),
  VariationTitle: line.variant.title,
  Brand: brandOf(line),
  currency: line.variant.price.currencyCode,
  Source: source(),
});

function orderPlaced(cart: Bag): UnknownRecord {
  const lines = linesOf(cart);
  return {
    ...orderNames(cart),
    currency: cart.totalPrice?.currencyCode,
    TotalPrice: decimalPrice(cart.totalPrice?.amount),
    TotalItems: String(sumBy(lines, 'quantity')),
    Price: lines.map(priceOf),
    ProductID: lines.map(productId),
    Quantity: lines.map(quantityOf),
    Name: lines.map(titleOf),
    VariationID: lines.map(variantId),
    Brand: lines.map(brandOf),
    ImageURL: lines.map(imageOf),
    Source: source(),
  };
}

/** One metric for each line, then one for the order, which is told even when little is known of it. */
export function recordPurchase(context: EventContext): void {
  try {
    const { cart } = context;
    // Thrown to reach the catch below, which still tells of the order, with the error in place of
    // its contents.
    if (!cart) throw new Error('The order came without its bag');
    // Records are built and sent one by one: if the third line can't be read, the first two have
    // already been told and the catch takes over.
    for (const line of linesOf(cart)) void recordEvent('Item Purchased', itemPurchased(cart, line), line);
    void recordEvent('Order placed', orderPlaced(cart), context);
  } catch (error) {
    // The fields are picked out because JSON.stringify skips an Error's own message and stack and
    // would give '{}'.
    const { message, stack } = error instanceof Error ? error : new Error(String(error));
    void recordEvent('Order placed', { error: JSON.stringify({ message, stack }) });
  }
}
