/** The page ids of the shop's screens. A theme that registers a page under one of them replaces the screen. */
export const ShopifyPages = {
  product: 'productDetail',
  /** The default only: `getCollectionPageId` tells the page in use. */
  collection: 'productList',
  cart: 'cartPageCheckout',
  checkout: 'CheckoutPaymentWebview',
  search: 'searchPage',
  wishlist: 'WishList',
  customer: {
    account: 'MyAccount',
    loginOptions: 'LoginOptions',
    login: 'LoginPage',
    register: 'Register',
    reset_password: 'ForgetPassword',
    verify_reset_password: 'VerifyPassword',
    order: { detail: 'orderDetail', list: 'OrderList' },
  },
} as const;

export { ShopifyPages as PageId };
