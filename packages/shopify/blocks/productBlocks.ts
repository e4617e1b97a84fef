import { blocks } from '@plovista/core/registries/blocks';
import type { BlockView } from '@plovista/core/types';
import { ShopifyVariationListner } from './ShopifyVariationListner';

/** The blocks of a product's page. */
const productBlocks: Record<string, BlockView> = {
  'plovista/ShopifyVariationListner': ShopifyVariationListner,
  'plovista/shopify-variation-listner': ShopifyVariationListner,
};

export function registerProductBlocks(): void {
  blocks.registerBlockTypes(Object.entries(productBlocks).map(([name, View]) => ({ name, View })));
}
