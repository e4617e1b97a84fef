import { addFilter } from '@plovista/core/hooks/bus';
import type { UnknownRecord } from '@plovista/core/types';

const product = 'blockItem.node';
const price = `Number(${product}.priceRange.minVariantPrice.amount)`;
const fullPrice = `Number(${product}.compareAtPriceRange.minVariantPrice.amount)`;
const isReduced = `${fullPrice} > ${price}`;

/** What a row of products shows of each, as templates over the product. */
const defaults: UnknownRecord = {
  surface: 'product-scroller',
  referrer: { name: 'product-scroller', type: 'product-scroller', title: '' },
  groceryMode: false,
  uri: '{{blockItem.node.images.edges[0].node.url}}',
  id: '{{blockItem.node.id}}',
  hasPages: false,
  title: '{{blockItem.node.title}}',
  __plovistaStylesClassName: 'productGridWidgetCustomStyles',
  thumbnail_meta: {
    height: '{{blockItem.node.images.edges[0].node.height}}',
    width: '{{blockItem.node.images.edges[0].node.width}}',
  },
  productType: `{{ ${product}.variants.edges.length > 1 ? "variable" : "normal" }}`,
  in_stock: true,
  blockItem: '{{ blockItem }}',
  regularPrice: ` {{ ${isReduced} ? currencyHelper(${product}.compareAtPriceRange.minVariantPrice.amount, ${product}.compareAtPriceRange.minVariantPrice.currencyCode) : "" }}`,
  salePrice:
    '{{ currencyHelper(blockItem.node.priceRange.minVariantPrice.amount,blockItem.node.priceRange.maxVariantPrice.currencyCode)}}',
  onSale: `{{ ${isReduced} ? "true" : "false" }}`,
  salePercentage: `{{ ${isReduced} ? Math.trunc(100 * (${fullPrice} - ${price}) / ${fullPrice}) + " %" : "" }}`,
};

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'shopify-product-scroller-attributes': (attributes?: UnknownRecord) => UnknownRecord;
  }
}

export function registerProductScrollerDefaults(): void {
  addFilter('shopify-product-scroller-attributes', 'default-args', (attributes?: UnknownRecord) => ({
    ...defaults,
    ...attributes,
  }));
}
