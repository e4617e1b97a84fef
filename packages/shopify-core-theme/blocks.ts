import type { BlockView } from '@plovista/core/types';
import { AddressList } from './address/AddressList';
import { CreateAddress } from './address/CreateAddress';
import { ProductGridItem } from './productCard/ProductGridItem';

/** The theme's block types. They take the place of the shop's own of the same name. */
export const coreThemeBlocks: Record<string, BlockView> = {
  'shopify/create-address': CreateAddress,
  'shopify/address-list': AddressList,
  'plovista/product-grid-item': ProductGridItem,
};
