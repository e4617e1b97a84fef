import type { SortOption } from '@plovista/shopify/data/catalogue/sorting';
import { createSettingsHolder } from '../settingsHolder';

export interface SearchTapSettings {
  /** Where searches are sent. */
  url: string;
  auth_token: string;
  /** The index that is searched. */
  collection: string;
  filter_param: string;
  /** Comes after the shopper's own order. */
  sort_param: string[];
  /** What a search can be narrowed by, with what shoppers call it. */
  text_facets: { key?: string; label?: string }[];
  sort_values: SortOption[];
  /** Fields of the service that products carry as metafields. */
  metafields: { searchtapkey: string; shopifykey: string }[];
  /** Lists show the shop's own records of what was found. */
  is_data_from_shopify: boolean;
  /** Takes the place of what a search asks by itself. */
  post_data: Partial<Record<RequestField, unknown>> & { sort?: string[] };
}

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    searchtap: Partial<SearchTapSettings>;
  }
}

export const requestFields = [
  'fields',
  'textFacets',
  'highlightFields',
  'searchFields',
  'filter',
  'collection',
  'facetCount',
  'groupCount',
  'typoTolerance',
  'numericFacets',
  'textFacetQuery',
  'geo',
] as const;

type RequestField = (typeof requestFields)[number];

/** Lists may be asked for while other plug-ins are still being activated. */
export const settingsSearchTap = createSettingsHolder<SearchTapSettings>();
