import type * as Api from '@shopify/hydrogen-react/storefront-api-types';

/**
 * Products as screens hold them: entries of a list, each with its record in `node`. Search services and older pages
 * bring less than the API does, so any field but the id may be absent.
 */
export interface Edge<T> {
  node: T;
}

export interface Edges<T> {
  edges: Edge<T>[];
}

/** An amount is a decimal text, such as "750.00". */
export interface Price {
  amount?: string;
  currencyCode?: string;
}

export interface VariantRecord
  extends Partial<Pick<Api.ProductVariant, 'availableForSale' | 'quantityAvailable' | 'sku' | 'title'>> {
  id: string;
  price?: Price | null;
  compareAtPrice?: Price | null;
  selectedOptions?: Pick<Api.SelectedOption, 'name' | 'value'>[];
  image?: { src?: string; url?: string; thumbnail?: string } | null;
}

export interface ImageRecord extends Partial<Pick<Api.Image, 'altText' | 'width' | 'height'>> {
  src?: string;
  /** In the size that lists ask for. */
  url?: string;
}

export interface MediaPicture {
  originalSrc?: string;
  /** In the size of the product's page. */
  url?: string;
  /** In the size of the gallery. */
  thumbnail?: string;
}

export interface VideoSource {
  url?: string;
  width?: number;
  height?: number;
}

/** A picture or a video of a product. */
export interface MediaRecord {
  mediaContentType?: string;
  image?: MediaPicture | null;
  previewImage?: MediaPicture | null;
  sources?: VideoSource[];
}

export interface PriceRange {
  minVariantPrice?: Price;
  maxVariantPrice?: Price;
}

interface HiddenStatus {
  value?: unknown;
}

export interface ProductRecord
  extends Partial<
    Pick<
      Api.Product,
      | 'handle'
      | 'title'
      | 'description'
      | 'descriptionHtml'
      | 'tags'
      | 'vendor'
      | 'productType'
      | 'onlineStoreUrl'
      | 'availableForSale'
      | 'totalInventory'
    >
  > {
  id: string;
  options?: Pick<Api.ProductOption, 'name' | 'values'>[];
  priceRange?: PriceRange;
  compareAtPriceRange?: PriceRange;
  variants?: Edges<VariantRecord>;
  images?: Edges<ImageRecord>;
  media?: Edges<MediaRecord>;
  plovista_hide_product_status?: HiddenStatus | null;
  /** The variant that a list or a theme wants the product's card to stand for. */
  selectedVariantId?: string;
  /** Says that this record is not enough for the product's page, which then loads its own. */
  open_product_by_id?: boolean;
  /** Says that a service keeps this record, which may still have an old price. What sells by it asks the shop, too. */
  mayBeOld?: boolean;
  reviews_average_rating?: unknown;
  reviews_count?: unknown;
  custom_fields?: unknown;
}

export type VariantEdge = Edge<VariantRecord>;

export interface ProductEdge extends Edge<ProductRecord> {
  plovista_hide_product_status?: HiddenStatus | null;
}

/** What a page or a block holds, when that is a product; an empty record while there is none yet. */
export function readProduct(value: unknown): ProductEdge | undefined {
  const edge = value as ProductEdge | null | undefined;
  return edge?.node ? edge : undefined;
}

/** The record of a product that comes as itself or as the entry of a list. */
export function readProductRecord(value: unknown): ProductRecord | undefined {
  return readProduct(value)?.node ?? (value as ProductRecord | null | undefined) ?? undefined;
}
