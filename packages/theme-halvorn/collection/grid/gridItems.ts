import { tileOf } from '@plovista/core-theme/collection/customTile';
import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { settings } from '../../settings';
import { type Banner, bannerIn } from '../../ui/BannerPicture';

/** A picture of the retailer's between the products of a grid. */
export interface GridBannerTile extends Banner {
  id: string;
  type: 'image';
}

export type GridItem = ProductEdge | GridBannerTile;

export const isBannerTile = (item: GridItem): item is GridBannerTile =>
  'type' in item && item.type === 'image';

/** The pictures that the retailer wants between products, in their order. */
export const gridBanners = (): Banner[] =>
  [settings.travelling_stylist_banner, settings.celebrity_collection_banner].flatMap(
    (setting) => bannerIn(setting) ?? [],
  );

const productsBeforeBanner = 6;

/** Puts a banner after every six products, but only if products follow the last one. */
export function withBanners(products: ProductEdge[], banners: Banner[]): GridItem[] {
  const end = banners.length * productsBeforeBanner;
  if (products.length <= end) return products;
  const head = banners.flatMap((banner, index): GridItem[] => {
    const id = banners.length > 1 ? `image${index + 1}` : 'image';
    const start = index * productsBeforeBanner;
    return [...products.slice(start, start + productsBeforeBanner), { ...banner, id, type: 'image' }];
  });
  return [...head, ...products.slice(end)];
}

/** Where an item stands among the others. */
export interface GridPlace {
  /** Among the products alone, as in the list through which the shopper swipes from there. */
  productIndex: number;
  /** Even in the left one of two columns. */
  columnIndex: number;
}

export function placeOf(items: GridItem[], index: number): GridPlace {
  // Banners only stand near the start.
  const banners = items.slice(0, Math.min(index, 2 * productsBeforeBanner + 2)).filter(isBannerTile).length;
  return { productIndex: index - banners, columnIndex: banners === 1 ? index + 1 : index };
}

/** How a page wants its grid. */
export interface GridLayout {
  id?: string;
  numColumns?: unknown;
  spanEvery?: unknown;
}

interface SpanQuery {
  item: unknown;
  index: number;
  layoutConfig?: GridLayout;
}

/** Over how many columns an item reaches. Only tiles of plug-ins ask for a whole row. */
export const getSpanFromLayoutConfig = ({ item, layoutConfig }: SpanQuery): number =>
  tileOf(item)?.isWide ? Number(layoutConfig?.numColumns) : 1;
