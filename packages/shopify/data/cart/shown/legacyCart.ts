import type { CartVariant, ShopifyCart, ShopifyCartLine } from '../../client/documents/types';

/**
 * The cart in the shape of the older checkout, which screens, analytics and plug-ins written for it read. It is always
 * computed from the cart, never changed on its own.
 */

type Discount = ShopifyCart['discountAllocations'][number];
type Delivery = ShopifyCart['delivery'];

/** Carts come from pages too, which hold an empty record before theirs has arrived. */
export type CartLike = Partial<Omit<ShopifyCart, 'buyerIdentity'>> & {
  buyerIdentity?: Partial<ShopifyCart['buyerIdentity']> & { customer?: { email?: string | null } | null };
};

const typeNames: Record<string, string> = {
  CartCodeDiscountAllocation: 'DiscountCodeApplication',
  CartAutomaticDiscountAllocation: 'AutomaticDiscountApplication',
};

function toDiscountApplication({ __typename, discountApplication, code, title }: Discount) {
  const { allocationMethod, targetSelection, targetType, value } = discountApplication;
  return {
    allocationMethod,
    targetSelection,
    targetType,
    __typename: typeNames[__typename] ?? __typename,
    applicable: true,
    code,
    value,
    ...(title ? { title } : {}),
  };
}

/** Only carts with discount codes list their discounts, automatic ones included. */
function toDiscountEdges({ discountCodes = [], discountAllocations = [] }: CartLike) {
  if (discountCodes.length === 0) return [];
  // A code comes as it was typed in the one list, and as the shop writes it in the other.
  const allocated = discountAllocations.map(({ code }) => code?.toLowerCase());
  const others = discountCodes
    .filter(({ code }) => !allocated.includes(code.toLowerCase()))
    .map(({ code, applicable }) => ({ __typename: 'DiscountCodeApplication', applicable, code }));
  return [...others, ...discountAllocations.map(toDiscountApplication)].map((node) => ({ node }));
}

function toVariant({ id, product, compareAtPrice, price }: CartVariant) {
  const own = product.variants.edges.find(({ node }) => node.id === id)?.node;
  return { id, product, compareAtPrice, price, ...own };
}

export function convertLineItems(line: ShopifyCartLine) {
  const discounts = Array.isArray(line.discountAllocations) ? line.discountAllocations : [];
  return {
    node: {
      id: line.id,
      title: line.merchandise.product.title,
      customAttributes: line.attributes,
      unitPrice: null,
      variant: toVariant(line.merchandise),
      quantity: line.quantity,
      discountAllocations: discounts.map((allocation) => {
        const discountApplication = toDiscountApplication(allocation);
        return { allocatedAmount: allocation.discountedAmount, discountApplication, ...discountApplication };
      }),
    },
  };
}

export type LegacyLineItem = ReturnType<typeof convertLineItems>;

export const convertCartLineItemsToLegacyLineItems = (
  lines?: ShopifyCartLine[] | null,
): LegacyLineItem[] | undefined => lines?.map(convertLineItems);

/** The cart's entry of the address chosen for delivery, else of the one added last. */
export const destinationOf = ({ addresses }: Delivery) =>
  addresses.find(({ selected }) => selected) ?? addresses.at(-1);

export function convertCartShippingAddressToLegacy(delivery?: Delivery | null) {
  return delivery ? (destinationOf(delivery)?.address ?? {}) : undefined;
}

export function toLegacyCart(cart: CartLike) {
  const { buyerIdentity, estimatedCost } = cart;
  return {
    id: cart.id,
    webUrl: cart.checkoutUrl,
    createdAt: cart.createdAt,
    shippingAddress: convertCartShippingAddressToLegacy(cart.delivery),
    requiresShipping: true,
    email: buyerIdentity?.email ?? buyerIdentity?.customer?.email,
    note: cart.note,
    order: null,
    customAttributes: cart.attributes,
    shippingLine: null,
    lineItems: { edges: convertCartLineItemsToLegacyLineItems(cart.lines?.nodes) ?? [] },
    discountApplications: { edges: toDiscountEdges(cart) },
    appliedGiftCards: [],
    lineItemsSubtotalPrice: estimatedCost?.subtotalAmount,
    subtotalPrice: estimatedCost?.subtotalAmount,
    totalPrice: estimatedCost?.totalAmount,
    deliveryGroups: cart.deliveryGroups,
  };
}

export type LegacyCart = ReturnType<typeof toLegacyCart>;
