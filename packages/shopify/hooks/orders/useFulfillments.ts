import type { Fulfillment } from '@shopify/hydrogen-react/storefront-api-types';

/** One parcel of an order: who brings it, where it can be followed, and pictures of what is in it. */
export function useFulfillments({ attributes }: { attributes: { blockItem?: unknown } }) {
  const fulfillment = attributes.blockItem as Partial<Fulfillment> | undefined;
  const lines = fulfillment?.fulfillmentLineItems?.nodes ?? [];
  return {
    trackingCompany: fulfillment?.trackingCompany,
    trackingInfo: fulfillment?.trackingInfo,
    images: lines.flatMap(({ lineItem }) => lineItem.variant?.image?.url ?? []),
    fulfillmentLineItemsQuantity: lines.length,
  };
}
