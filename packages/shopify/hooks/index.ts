/** Every accessor that blocks, themes and plug-ins read the shop by. */

export { useBackHandler } from '@plovista/platform/useBackHandler';
export { useCart } from '../data/cart/shown/useCart';
export { useStoreDetails } from '../data/shop/useStoreDetails';
export { useAccountDetailUpdate } from './account/useAccountDetailUpdate';
export { useAccountDetailUpdateV2 } from './account/useAccountDetailUpdateV2';
export { useCurrentUser, useShopifyAccessToken, useShopifyUser } from './account/useCurrentUser';
export { useUserProfile } from './account/useUserProfile';
export { useUserProfileV2 } from './account/useUserProfileV2';
export { useAddAddress } from './address/useAddAddress';
export { useAddress } from './address/useAddress';
export { useAddressActions } from './address/useAddressActions';
export { useAddressForm } from './address/useAddressForm';
export { useAddressItem } from './address/useAddressItem';
export { useAddressList } from './address/useAddressList';
export { useAddressZone } from './address/useAddressZone';
export { useCurrentCart, useLocalCart, useShopifyCart } from './cart/storedCarts';
export { useCartActions } from './cart/useCartActions';
export { useCartLineItem } from './cart/useCartLineItem';
export { useCartProduct } from './cart/useCartProduct';
export { useCouponItem } from './cart/useCouponItem';
export { useDiscount } from './cart/useDiscount';
export { useFreeGift } from './cart/useFreeGift';
export { useCartLineItemAttributes, useLineItemAttributes } from './cart/useLineItemAttributes';
export { useOrderNote } from './cart/useOrderNote';
export { useDeliveryInfoByPincode } from './delivery/useDeliveryInfoByPincode';
export { useCollectionFilter } from './filters/useCollectionFilter';
export { useFilterModal } from './filters/useFilterModal';
export {
  useFilterOptions,
  useIsAnyFilterSelected,
  useSelectedFilterItem,
  useSelectedFiltersCount,
} from './filters/useFilterOptions';
export {
  useCollectionFilterActions,
  useCollectionSortActions,
  useProductFilterActions,
} from './filters/usePageFilterActions';
export { useProductFilters, useProductSort } from './filters/useProductFilters';
export { useQuickFilters } from './filters/useQuickFilters';
export { useIsAnySortSelected, useSortModal, useSortValue } from './filters/useSorting';
export { useProductImages } from './images/useProductImages';
export { useCollection, useCollectionListV2, useFlashListLayoutConfig } from './lists/useCollection';
export { usePage } from './lists/usePage';
export { useProductList } from './lists/useProductList';
export { useProducts } from './lists/useProducts';
export { useEmailOtpLogin } from './login/useEmailOtpLogin';
export { useForgotPassword } from './login/useForgotPassword';
export { useLogin } from './login/useLogin';
export { useOtpLogin } from './login/useOtpLogin';
export { useRegister } from './login/useRegister';
export { useUser } from './login/useUser';
export { useProductOptions } from './options/useProductOptions';
export { useProductVariations } from './options/useProductVariations';
export { useShopifyProductVariants } from './options/useShopifyProductVariants';
export { useFulfillments } from './orders/useFulfillments';
export { useFullfillmentStatus } from './orders/useFullfillmentStatus';
export { useOrderItem } from './orders/useOrderItem';
export { useOrderLineItem } from './orders/useOrderLineItem';
export { useOrders } from './orders/useOrders';
export { usePageHeader } from './page/usePageHeader';
export { useResetInAppPage } from './page/useResetInAppPage';
export { useAppPrice } from './products/useAppPrice';
export { useProductCartQuantity } from './products/useProductCartQuantity';
export { useProductDetail } from './products/useProductDetail';
export { useProductDetailV2 } from './products/useProductDetailV2';
export { useProductListItem } from './products/useProductListItem';
export { useProductQuantity } from './products/useProductQuantity';
export { useProductWishList } from './products/useProductWishList';
export { useShopifyProduct } from './products/useShopifyProduct';
export { useShopifyProductV2 } from './products/useShopifyProductV2';
export { useSizeChart } from './products/useSizeChart';
export { useAddReview } from './reviews/useAddReview';
export { useReviewListItem } from './reviews/useReviewListItem';
export { useReviewSummary } from './reviews/useReviewSummary';
export { useProductReviewSummary, useReviewsList } from './reviews/useReviewsList';
export { usePredictiveSearch } from './search/usePredictiveSearch';
export { useRecentSearch } from './search/useRecentSearch';
export { useSearch, useSearchQuery, useSearchResult, useSearchSuggest } from './search/useSearch';
export { useCountry } from './store/useCountry';
export { useMenuItems } from './store/useMenuItems';
export { useMetaObjectListQuery } from './store/useMetaObjectListQuery';
export { useNavigationActions } from './store/useNavigationActions';
