import type { BlockTable } from '@plovista/core/types';
import { accountBlocks } from './account/accountBlocks';
import { AddressList } from './address/AddressList';
import { CreateAddress } from './address/CreateAddress';
import { collectionBlocks } from './collection/collectionBlocks';
import { CountdownBanner } from './countdown/CountdownBanner';
import { PinCheck } from './delivery/PinCheck';
import { loginBlocks } from './login/loginBlocks';
import { DrawerMenu } from './menu/DrawerMenu';
import { orderBlocks } from './orders/orderBlocks';
import { productBlocks } from './product/productBlocks';
import { ProductGridItem } from './productCard/ProductGridItem';
import { ReviewStrip } from './reviews/ReviewStrip';
import { searchBlocks } from './search/searchBlocks';

/** The theme's block types. They take the place of the shop's own of the same name. */
export const coreThemeBlocks: BlockTable = {
  ...accountBlocks,
  ...collectionBlocks,
  ...loginBlocks,
  ...orderBlocks,
  ...productBlocks,
  ...searchBlocks,
  'shopify/create-address': () => CreateAddress,
  'shopify/address-list': () => AddressList,
  'plovista/count-down-timer': () => CountdownBanner,
  'plovista/drawer-menu': () => DrawerMenu,
  'plovista/pin-check': () => PinCheck,
  'plovista/product-grid-item': () => ProductGridItem,
  'plovista/ShopifyReview': () => ReviewStrip,
};
