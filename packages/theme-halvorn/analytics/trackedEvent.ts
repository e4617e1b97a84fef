import type { UnknownRecord } from '@plovista/core/types';
import type { OrEdge, TrackedProduct, TrackedVariant } from '@plovista/shopify/data/analytics/productParams';
import type { LegacyCart, LegacyLineItem } from '@plovista/shopify/data/cart/shown/legacyCart';

type Metafield = { value?: string | null } | null;

export interface ReportedProduct extends TrackedProduct {
  colour?: Metafield;
  custom_colour?: Metafield;
  collections?: { edges: { node: { title?: string } }[] };
}

type ReportedLines = { edges: LegacyLineItem[] };

/** What the app knows of an event besides its parameters. Each event comes with a part of it. */
export interface EventObject {
  product?: ReportedProduct;
  variant?: OrEdge<TrackedVariant>;
  /** The list that the shopper came from. */
  referrer?: { name?: string; title?: string };
  customAttributes?: Attributes;
  lineItems?: ReportedLines;
  cart?: Partial<Pick<LegacyCart, 'webUrl'>> & { lineItems?: ReportedLines };
  prevCart?: { lineItems?: ReportedLines } | null;
  currentLineItemId?: string;
  blockAttributes?: { __plovista_analytics?: { blockLabel?: string; resourceName?: string } };
  blockClientId?: string;
  collectionId?: string;
  eventParams?: UnknownRecord;
}

export type Attributes = { key: string; value?: string | null }[];

/** An event on its way to a service. What a filter returns is what the service gets. */
export interface TrackedEvent {
  eventName: string;
  params: UnknownRecord;
  eventObject?: EventObject;
}
