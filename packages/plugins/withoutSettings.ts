/** Plug-ins that a configuration can only switch on. */
type WithoutSettings =
  | 'apple-tracking-transparency-v2'
  | 'curated-combinations'
  | 'custom-otp-login'
  | 'facebook-login'
  | 'firebase-crashlytics'
  | 'firebase-otp-login'
  | 'firebase-remote-config'
  | 'growave'
  | 'insta-feed'
  | 'klaviyo'
  | 'orderify'
  | 'ordersify-product-alerts'
  | 'plovista-analytics'
  | 'plovista-platform-demo'
  | 'plovista-ui-lib'
  | 'plovista-shopify-wishlist'
  | 'plugin-uxcam'
  | 'product-bundles'
  | 'qwickcilver'
  | 'search-history'
  | 'sezzle-in'
  | 'shopify_multipass';

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings extends Record<WithoutSettings, object> {}
}
