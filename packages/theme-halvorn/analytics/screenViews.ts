import { GoogleAnalytics } from './GoogleAnalytics';

/** What the retailer's reports call the screens, by page id. Other pages are not reported. */
const screenNames: Record<string, string> = {
  DrawerMenu: 'Splash Screen',
  LoginOptions: 'Login Screen',
  EnterPhoneOtp: 'Login OTP Verification Screen',
  aRryZlhDJX: 'Home Screen',
  home: 'Home Screen',
  'tab-menu': 'Shop Screen',
  searchPage: 'Search Screen',
  productList: 'Collection Screen',
  productDetail: 'Product detail Screen',
  cartPageCheckout: 'Cart Screen',
  CheckoutPaymentWebview: 'Checkout Screen',
  MyAccount: 'Account Screen',
  OrderList: 'Order Screen',
  AddressListCustomerCart: 'Shipping address Screen',
  shippingAddressCreateCustomer: 'Create Address Screen',
  shippingAddressEditCustomer: 'Edit Address Screen',
  Z29QRa3Sx6: 'Contact us Screen',
  OurStore: 'Our Stores Screen',
};

export function reportScreenView(pageId: string): void {
  const screen_name = Object.hasOwn(screenNames, pageId) ? screenNames[pageId] : undefined;
  if (!screen_name) return;
  void GoogleAnalytics('screen_view', { screen_name, screen_class: screen_name.toLowerCase() });
}
