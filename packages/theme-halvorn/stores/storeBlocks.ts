import type { BlockTable } from '@plovista/core/types';
import { ProductTat } from './delivery/ProductTat';
import { StoreVideo } from './film/StoreVideo';
import { BrowseStoreBlock } from './nearby/BrowseStore';
import { FindNearestStore } from './nearby/FindNearestStore';
import { FindNearestStoreInput } from './nearby/FindNearestStoreInput';
import { BrowseCity } from './ourStores/BrowseCity';
import { OurStorePage } from './ourStores/OurStorePage';
import { StoreDetailBanner } from './ourStores/StoreDetailBanner';
import { StoreHeader } from './ourStores/StoreHeader';
import { DetailStoreList } from './ourStores/StoreList';
import { VisitStore } from './ourStores/VisitStore';
import { PincodeSheet } from './pincode/PincodeSheet';
import { ToolbarPincode } from './pincode/ToolbarPincode';
import { NearestStoreSearchBar } from './search/NearestStoreSearch';
import { StoreSearchBar } from './search/StoreSearchBar';

/** Where the stores are, and when garments arrive. */
export const storeBlocks: BlockTable = {
  'halvorn/our-store-page': () => OurStorePage,
  'halvorn/store-video': () => StoreVideo,
  'halvorn/store-search-bar': () => StoreSearchBar,
  'halvorn/browse-city': () => BrowseCity,
  'halvorn/visit-store': () => VisitStore,
  'halvorn/store-header': () => StoreHeader,
  'halvorn/store-detail-banner': () => StoreDetailBanner,
  'halvorn/detail-store-list': () => DetailStoreList,
  'halvorn/pincode': () => PincodeSheet,
  'halvorn/toolbar-pincode-icon': () => ToolbarPincode,
  'halvorn/find-nearest-store-search-bar': () => NearestStoreSearchBar,
  'halvorn/browse-store': () => BrowseStoreBlock,
  'halvorn/find-nearest-store': () => FindNearestStore,
  'halvorn/find-nearest-store-input': () => FindNearestStoreInput,
  'halvorn/product-tat': () => ProductTat,
};
