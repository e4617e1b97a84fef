/*
 * Maps the names of whole pages to functions that return their components. Most are the kit's own
 * views; five are wrappers that add handlers and, where needed, state. The kit's index spreads
 * this table last, so an entry here wins over one with the same name elsewhere.
 */
import type { BlockTable } from '@plovista/core/types';
import { GroceryCart } from '@plovista/uikit/components/cart/GroceryCart';
import { WooCommerceCart } from '@plovista/uikit/components/cart/WooCommerceCart';
import { OtpLogin } from '@plovista/uikit/components/login/OtpLogin';
import { OrderDetail } from '@plovista/uikit/components/orders/OrderDetail';
import { OrderDetailHeader } from '@plovista/uikit/components/orders/OrderDetailHeader';
import { ProductDetail } from '@plovista/uikit/components/product/ProductDetail';
import { BasicDetails } from '@plovista/uikit/components/start/BasicDetails';
import { Onboarding } from '@plovista/uikit/components/start/Onboarding';
import { ZoomableImage } from '@plovista/uikit/components/swipers/ZoomableImage';
import { KitWebView } from '@plovista/uikit/components/webview/KitWebView';
import { AccountDemo, ForgotPasswordDemo, InitialScreenDemo, LoginDemo, SignUpDemo } from './LoginPages';

/** Whole pages. */
export const pageViews: BlockTable = {
  // The key keeps the view's name though the component is a wrapper, so a page asks for
  // `demo/kit/Account` and not for `AccountDemo`.
  Account: () => AccountDemo,
  BasicDetails: () => BasicDetails,
  ForgotPassword: () => ForgotPasswordDemo,
  GroceryCart: () => GroceryCart,
  InitialScreen: () => InitialScreenDemo,
  KitWebView: () => KitWebView,
  // The links between these pages end in the same word as the key, as in `gallery-kit-page-Login`.
  Login: () => LoginDemo,
  Onboarding: () => Onboarding,
  OrderDetail: () => OrderDetail,
  OrderDetailHeader: () => OrderDetailHeader,
  OtpLogin: () => OtpLogin,
  ProductDetail: () => ProductDetail,
  SignUp: () => SignUpDemo,
  WooCommerceCart: () => WooCommerceCart,
  ZoomableImage: () => ZoomableImage,
};
