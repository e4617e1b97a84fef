/*
 * Maps names to functions that return parts of pages, such as those for the bag, orders and
 * addresses. The two coupon views come from the shopify package and `Scrollers` from this folder,
 * yet the kit's index treats them like the rest and gives each the same prefix.
 */
import type { BlockTable } from '@plovista/core/types';
import { CartCoupon } from '@plovista/shopify/views/coupon/CartCoupon';
import { CouponBlock } from '@plovista/shopify/views/coupon/CouponBlock';
import { DrawerHeader } from '@plovista/uikit/components/account/DrawerHeader';
import { ProfileCard } from '@plovista/uikit/components/account/ProfileCard';
import { AddressChooser } from '@plovista/uikit/components/addresses/AddressChooser';
import { AddressDisplay } from '@plovista/uikit/components/addresses/AddressDisplay';
import { CartFreeGift } from '@plovista/uikit/components/cart/CartFreeGift';
import { CartRedeem } from '@plovista/uikit/components/cart/CartRedeem';
import { OrderNotes } from '@plovista/uikit/components/cart/OrderNotes';
import { RadioSelect } from '@plovista/uikit/components/cart/RadioSelect';
import { SortFilterBlock } from '@plovista/uikit/components/filters/SortFilterBlock';
import { OrderCard } from '@plovista/uikit/components/orders/OrderCard';
import { Scrollers } from './Scrollers';

/** Parts of the pages for the bag, orders, addresses, the account and lists. */
export const templateViews: BlockTable = {
  AddressChooser: () => AddressChooser,
  AddressDisplay: () => AddressDisplay,
  CartCoupon: () => CartCoupon,
  CartFreeGift: () => CartFreeGift,
  CartRedeem: () => CartRedeem,
  CouponBlock: () => CouponBlock,
  DrawerHeader: () => DrawerHeader,
  OrderCard: () => OrderCard,
  OrderNotes: () => OrderNotes,
  ProfileCard: () => ProfileCard,
  // Its key differs from `RadioSelectInput` in `controlViews`, so both survive the merge.
  RadioSelect: () => RadioSelect,
  // Shows `SortFilter` and `ProdcutScroller` with sample data; its messages appear only if the
  // block is given an `onAction`.
  Scrollers: () => Scrollers,
  SortFilterBlock: () => SortFilterBlock,
};
