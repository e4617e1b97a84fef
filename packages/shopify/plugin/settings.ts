import type { Flag } from '@plovista/core/plugins/extensionSettings';
import type { FilterButtonGroup, SortButtonGroup } from '../blocks/filters/barButtons';
import type { BarStyles } from '../blocks/filters/Filter';
import type { FilterModalStyles } from '../blocks/filters/modal/filterModalStyles';
import type { SortModalStyles } from '../blocks/filters/sort/SortModal';
import type { ScriptSettings } from '../blocks/paymentWebView/checkoutScript';
import type { SizeEntry } from './imageSizes';

/** Only "1" is on. */
type TextFlag = '0' | '1';

/** Switches that came later. */
interface AdvancedSettings {
  disable_shopify_checkout_sheet_kit?: boolean;
  enable_shopify_checkout_sheet_kit_preload?: boolean;
  enable_checkout_buyer_identity_update?: boolean;
  enable_cart_address_associate?: boolean;
  disable_delete_empty_cart?: boolean;
  disable_checkout_migration?: boolean;
  disable_app_open_cart_expire_check?: boolean;
  disable_restore_cart?: boolean;
}

interface BagAndCheckout {
  advanced?: AdvancedSettings;
  can_cart_expire?: boolean;
  cart_expire_days?: string;
  /** Empties bags from before `cart_expire_date`. */
  clear_cart_by_date?: boolean;
  cart_expire_date?: string;
  should_clear_cart_if_no_created_at?: boolean;
  show_apply_coupon?: Flag;
  show_order_notes?: Flag;
  limit_number_of_unique_products_in_cart?: Flag;
  max_limit_of_unique_products_in_cart?: string;
  enable_variant_level_quantity_check?: boolean;
  show_custom_attributes_in_cart?: boolean;
  display_decimals_in_cart_page?: boolean;
  disable_user_currency_in_cart?: boolean;
  hide_total_mrp_cart?: boolean;
  hide_total_amount_cart?: boolean;
  hide_title_from_cart_shopify_script?: Flag;
  free_shipping_settings?: { minimum_order_amount?: string; shipping_fee?: string };
  /** What a free gift costs at most. */
  max_price_for_free_gift?: string;
  free_gift_price_to_fixed_value?: string;
  enable_guest_checkout?: boolean;
  enable_native_checkout?: Flag;
  enable_shipping_method_native?: boolean;
  auto_select_shipping_method?: boolean;
  disable_upi_payment_apps_opening_in_checkout?: boolean;
  disable_multi_window_payemnt_webview?: boolean;
  disable_webview_event_handling?: boolean;
  useIncognitoMode?: Flag;
  checkout_webview_custom_script?: ScriptSettings;
  enable_native_thankyou_page?: boolean;
  /** Takes `thankyou_page_regex` for the page that thanks for an order. */
  override_thankyou_page?: boolean;
  thankyou_page_regex?: string;
}

interface Lists {
  open_collection_in_tab?: boolean;
  default_all_products_collection_handle?: string;
  show_collection_title?: boolean;
  show_collection_banner?: Flag;
  hide_collection_suggest?: Flag;
  hide_oos_products?: boolean;
  /** Shows also what the catalogue marks as hidden. */
  disable_product_hide?: boolean;
  /** Has a page of a list hold `number_of_products_in_plp`. */
  configure_number_of_products_in_plp?: TextFlag;
  number_of_products_in_plp?: string;
  /** Has a card's title take at most `number_of_lines_in_product_list`. */
  control_number_of_lines_in_product_list?: Flag;
  number_of_lines_in_product_list?: string;
  /** In lengths of the list. */
  'shopify-flatlist-scroll-end-reached-threshold'?: string;
  disable__experimental_load_product_list_after_block_data?: boolean;
  plpPricingStrategyV2?: string;
  use_flashlist_for_grid?: boolean;
  productListDesign?: string;
  productGridCtaButton?: string;
  productGridCtaButtonColor?: string;
  productGridCtaButtonTextColor?: string;
  showProductVendorNameInProductList?: boolean;
  showProductOptionsInStackedStyle?: boolean;
  disable_plp_variation_display?: boolean;
  disablePlpPageHeadTitleLines?: boolean;
  enable_wishlist_floating_button?: Flag;
  hide_sort_filter?: boolean;
  disable_initial_filter_price_range?: boolean;
  sortFilterButtonGroup?: BarStyles;
  filterButtonGroup?: FilterButtonGroup;
  sortButtonGroup?: SortButtonGroup;
  filterModalGroup?: FilterModalStyles;
  sortModalGroup?: SortModalStyles;
}

interface ProductPage {
  enable_buynow_in_pdp?: Flag;
  disable_pdp_action_buttons_padding?: boolean;
  enable_pre_order_on_all_out_of_stock_products?: boolean;
  first_available_product_price?: string;
  show_mrp_inclusive_tax_message?: string;
  show_vendor_pdp?: TextFlag;
  showSKUonPDP?: TextFlag;
  disable_pdp_wishlist?: boolean;
  disable_pdp_share?: boolean;
  hide_default_product_description?: Flag;
  open_description_in_seperate_page?: Flag;
  enable_pdp_video_media?: boolean;
  disable_pdp_image_switching_using_alt_text?: boolean;
}

interface Pictures {
  image_size?: SizeEntry[];
  image_resize_method?: string;
  product_detail_image_swiper_size?: { width?: number; height?: number };
  zoomableImageBackgroundColor?: string;
  /** Has `custom_image_ratio` and `image_resize_mode_for_products` count. */
  enable_custom_image_ratio_for_products?: Flag;
  custom_image_ratio?: string;
  image_resize_mode_for_products?: string;
  /** Has `custom_image_ratio_pdp` count. */
  enable_custom_image_ratio_for_pdp_products?: boolean;
  custom_image_ratio_pdp?: string;
  members_logo_url?: string;
}

interface Customers {
  enable_cart_force_login?: boolean;
  enable_wishlist_force_login?: boolean;
  renew_access_token_on_open?: boolean;
  show_message_on_success_login?: Flag;
  show_modal_on_logout?: Flag;
  hide_name_field_in_register_page?: Flag;
  show_accept_terms_in_register?: boolean;
  hide_accept_terms_in_register?: Flag;
  show_accept_marketing_in_register?: boolean;
  hide_myaccount_address?: Flag;
  order_page_in_webview?: Flag;
  hideOrderFulfillment?: boolean;
}

/** What the commerce package can be set to. Numbers are texts. */
export interface ShopifySettings extends BagAndCheckout, Lists, ProductPage, Pictures, Customers {
  /** The store's own domain. */
  shopifyStoreDomain?: string;
  /** "tab" where the main pages are tabs at the foot of the screen. */
  home_nav_type?: string;
  /** Opens the first tab with `custom_home_page_id`. */
  show_custom_home_page?: Flag;
  custom_home_page_id?: string;
  navMenuTypeDesign?: string;
  themeAccentColor?: string;
  show_app_settings_in_mainmenu?: TextFlag;
  show_language_in_mainmenu?: TextFlag;
  show_orderlist_in_mainmenu?: TextFlag;
  hide_search_icon_from_home_page?: TextFlag;
  webview_deep_link_enabled?: TextFlag;
  disable_my_account_deeplink?: Flag;
  disable_cuurency_helper?: boolean;
  disable_tracking_product_without_data?: boolean;
  /** "order_name", "order_id" or "order_number". */
  firebase_purchase_event_transaction_id?: string;
}

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    shopify: ShopifySettings;
  }
}
