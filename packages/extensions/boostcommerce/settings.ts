import { createSettingsHolder } from '../settingsHolder';

export interface BoostCommerceSettings {
  /** The store's domain on the commerce platform. */
  shop: string;
  /** Has a product's page load the product itself. */
  enable_pdp_product_by_id: boolean;
  /** In no list, by their ids. */
  hide_products_from_response: { product?: string }[];
  /** How many of each are suggested. */
  product_suggestions: number;
  collection_suggestions: number;
  search_suggestions: number;
}

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    boostcommerce: Partial<BoostCommerceSettings>;
  }
}

/** Lists may be asked for while other plug-ins are still being activated. */
export const settingsBoostCommerce = createSettingsHolder<BoostCommerceSettings>();
