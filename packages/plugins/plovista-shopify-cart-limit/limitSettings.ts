import { readAmount } from '@plovista/core/appSettings/readers';
import type { ListAttribute } from '@plovista/core/template/toList';

/** How many pieces there may be in all, and of one line. Numbers are texts. */
interface QuantityLimits {
  enable_quantity_limit?: unknown;
  quantity_value_limit?: string | number;
  quantity_limit_error_message?: string;
  enable_item_quantity_limit?: unknown;
  item_quantity_value_limit?: string | number;
  item_quantity_limit_error_message?: string;
}

/** What may be bought of the products of some collections. */
export interface CollectionLimit extends QuantityLimits {
  collections?: ListAttribute<{ collection_id?: string }>;
  enable_collection_cart_value_limit?: unknown;
  collection_cart_value_limit?: string | number;
  collection_cart_value_limit_error?: string;
}

/** What may be bought at once. Messages are templates, but for those about a single line. */
export interface CartLimitSettings extends QuantityLimits {
  /** The limit for the cart's value is in force unless this says no. */
  enable_limit_cart_total_value?: unknown;
  total_value_limit?: string | number;
  total_value_limit_error?: string;
  include_free_gift_in_total_value?: unknown;
  /** The types of the discounts that lower the cart's value; "ALL" stands for every type. */
  include_discount_code_types?: ListAttribute<{ value?: string }>;
  /** Whether a cart above a limit is kept from the checkout, and not only warned. */
  disable_checkout?: unknown;
  collection_based_limits?: ListAttribute<CollectionLimit>;
  cart_limit_collection_query_limit?: unknown;
}

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'plovista-shopify-cart-limit': CartLimitSettings;
  }
}

/** Not a number when none is set, for which some write -1. Nothing is above that. */
export function toLimit(setting: unknown): number {
  const limit = readAmount(setting);
  return limit < 0 ? Number.NaN : limit;
}

export const toWhole = (setting: unknown): number => Math.trunc(toLimit(setting));
