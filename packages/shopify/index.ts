/**
 * The shop, for plug-ins and themes of others that are built into the app. Downloaded code gets nothing of it, and the
 * app's own packages import the module that they need.
 */
export { styles } from '@plovista/ui/base/theme/styles';
export * from 'react-native-safe-area-context';
export { addToCart, removeCartLineItem, updateCart } from './actions/cart/cartLines';
export { getCheckoutFromResponse } from './actions/cart/getCheckoutFromResponse';
export { getMyShopifyDomainName } from './actions/cart/storeDomain';
export { manageCartHandler, updateCartHandler } from './actions/cart/updateCartHandler';
export { getActionFromURL } from './actions/links/getActionFromURL';
export { NavigationAction } from './actions/navigation/NavigationAction';
export { ShopifyNavigation } from './actions/navigation/ShopifyNavigation';
export { PageId, ShopifyPages } from './actions/navigation/ShopifyPages';
export { AddressModalContent } from './blocks/address/AddressModalContent';
export { ShopifyCouponList } from './blocks/coupons/ShopifyCouponList';
export { ShopifyFilterProviderWrapper } from './blocks/filters/ShopifyFilterProviderWrapper';
export { OrderList } from './blocks/orders/OrderList';
export { ProductBadge } from './blocks/products/badges/ProductBadge';
export { ProductList } from './blocks/products/ProductList';
export { ShopifyProductCustomizeButtons, ShopifyProductPDPButtons } from './blocks/products/productButtons';
export {
  ProductImage,
  ShopifyProductData,
  ShopifyProductListSlot,
  ShopifyProductVariation,
} from './blocks/products/productParts';
export {
  ShopifyCustomProductScroller,
  ShopifyProductScroller,
  ShopifyRelatedProductScroller,
} from './blocks/products/productScrollers';
export { ShopifyProductDescription } from './blocks/products/ShopifyProductDescription';
export { ShopifyProductList } from './blocks/products/ShopifyProductList';
export { ShopifyVariationListner } from './blocks/products/ShopifyVariationListner';
export {
  createQueryStore,
  ShopifyQueryStateProvider,
  useShopifyQueryState,
  useShopifyQueryStateApi,
} from './blocks/queries/queryStore';
export { SlotBlock } from './blocks/SlotBlock';
export { getCartParams } from './data/analytics/cartParams';
export {
  multipleProductParams,
  singleProductContext,
  singleProductParams,
} from './data/analytics/productParams';
export { trackAddToCartWithoutData } from './data/analytics/trackWithoutData';
export { isCartApiEnabled, isShopifyCheckoutSheetEnabled } from './data/cart/cartSettings';
export { checkShopifyCartValidity } from './data/cart/past/cartAtStart';
export { migrateCheckoutToCart } from './data/cart/past/checkoutMigration';
export { convertCartLineItemsToLegacyLineItems } from './data/cart/shown/legacyCart';
export { clearCart, getCart, shopifyCartToLegacyCart } from './data/cart/stored/storedCart';
export { syncCartById as syncCartFromId } from './data/cart/stored/syncCart';
export { productsStore } from './data/catalogue/productsStore';
export * from './data/client/documents/accessors';
export * from './data/client/documents/cartDocuments';
export * from './data/client/documents/enumerations';
export {
  CartAppliedGiftCardFragmentFragmentDoc,
  CartErrorFragmentDoc,
  CartProductVariantFragmentFragmentDoc,
  CartResponseFragmentDoc,
  ShopifyFiltersFragmentDoc,
  SimpleProductFragmentFragmentDoc,
  SimpleProductVariantFragmentFragmentDoc,
} from './data/client/documents/fragments';
export * from './data/client/documents/shopDocuments';
export * from './data/client/requests';
export { getShopifyConfig } from './data/client/StorefrontClient';
export { pagesStore } from './data/content/pagesStore';
export { countries } from './data/countries/countries';
export { getShipsToCountries } from './data/countries/shipsToCountries';
export { fetchUser } from './data/customer/fetchUser';
export { fieldsHelper, metafieldsHelper } from './data/fields/extraFields';
export { FragmentRegistry } from './data/fields/fragments';
export { convertToNodes } from './data/fields/productLists';
export { currencyHelper } from './data/format/money';
export { renderRichText, richToHTML } from './data/format/richText';
export { shopifyIdHelper } from './data/format/shopifyId';
export { stripHtmlTags } from './data/format/text';
export { ShopifyDataSourceConfig } from './data/requests/ShopifyDataSourceConfig';
export { getCartSum, hasVariantInCart, setCheckoutId } from './data/shop/cartHelpers';
export { logoutUserLocally } from './data/shop/logoutUserLocally';
export { useVariantWishlist } from './data/wishlist/useVariantWishlist';
export { useWishlistProducts } from './data/wishlist/useWishlistProducts';
export {
  getVariantWishlistProductIdForVariant,
  getVariantWishlistVariantIdsForProduct,
  isVariantSaved,
  useVariantWishlistProductIds,
  useVariantWishlistStore,
  useVariantWishlistVariantIds,
  variantWishlistStoreApi,
} from './data/wishlist/variantWishlistStore';
export {
  getWishlistProductIds,
  useWishlistProductIds,
  useWishlistStore,
  wishlistStoreApi,
} from './data/wishlist/wishlistStore';
export * from './hooks';
export * as hooks from './hooks';
export { imageResize as shopifyCdnImageResizeHelper, imageResizeHelper } from './hooks/images/imageResize';
export { allPages } from './pages/allPages';
export { initialPages } from './pages/overviewPages';
export { ToolBarIcons } from './pages/toolBarIcons';
