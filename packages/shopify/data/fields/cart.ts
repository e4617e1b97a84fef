import { leaves, money, moneyFields, originalUrl } from './common';
import type { FieldTree } from './fieldTree';

/** The cart as the client's own cart methods answer it; the stored cart has a fuller selection. */
export const cartFieldTree: FieldTree = {
  ...leaves('checkoutUrl', 'createdAt', 'id', 'note'),
  attributes: leaves('key', 'value'),
  discountCodes: leaves('applicable', 'code'),
  lines: {
    __args: { first: 250 },
    edges: {
      node: {
        ...leaves('id', 'quantity'),
        attributes: leaves('key', 'value'),
        discountAllocations: { discountedAmount: money() },
        estimatedCost: moneyFields('totalAmount', 'subtotalAmount'),
        merchandise: {
          __on: {
            __typeName: 'ProductVariant',
            ...leaves('id', 'sku', 'title'),
            image: { src: originalUrl() },
            price: money(),
            product: leaves('id', 'title'),
          },
        },
      },
    },
  },
  estimatedCost: moneyFields('subtotalAmount', 'totalAmount', 'totalDutyAmount', 'totalTaxAmount'),
};
