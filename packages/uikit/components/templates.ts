/** Whole parts of the pages for the bag, orders, addresses, the account and lists. */
export { CartCoupon } from '@plovista/shopify/views/coupon/CartCoupon';
export { CouponBlock } from '@plovista/shopify/views/coupon/CouponBlock';
export { SocialLinkBar } from '@plovista/ui/content/SocialLinkBar';
export { DrawerHeader } from './account/DrawerHeader';
export { ProfileCard } from './account/ProfileCard';
export { AddressChooser } from './addresses/AddressChooser';
export { AddressDisplay } from './addresses/AddressDisplay';
export { FeatureCard } from './cards/FeatureCard';
export { CartFreeGift } from './cart/CartFreeGift';
export { CartRedeem } from './cart/CartRedeem';
export { OrderNotes } from './cart/OrderNotes';
export { RadioSelect } from './cart/RadioSelect';
export { SortFilter } from './filters/SortFilter';
export { SortFilterBlock } from './filters/SortFilterBlock';
export { OrderCard } from './orders/OrderCard';
export * from './posts';
export { ProdcutScroller } from './productCard/ProdcutScroller';
