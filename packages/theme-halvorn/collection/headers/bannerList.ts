import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';
import type { MetaobjectField } from '../../queries/loadLookingForMore';

/** A collection with its first products. */
export interface BannerCollection {
  id: string;
  title?: string;
  handle?: string;
  banner_list_image?: { reference?: { image?: { url?: string } | null } | null } | null;
  banner_list_description?: { value?: string | null } | null;
  products?: { edges?: ProductEdge[] } | null;
}

const textKeys = ['content', 'image', 'link_name', 'position', 'url'] as const;

export type ImageWithText = Partial<Record<(typeof textKeys)[number], MetaobjectField>>;

export type BannerListItem =
  | (BannerCollection & { type: 'collection' })
  | { type: 'store' }
  | { type: 'image_with_text'; data: ImageWithText };

/** Puts an item at its place, counted from one, once the list is longer than that. */
function insert(list: BannerListItem[], position: unknown, item: BannerListItem): BannerListItem[] {
  const place = Number.parseInt(String(position), 10);
  if (!(place >= 1 && list.length > place)) return list;
  return [...list.slice(0, place - 1), item, ...list.slice(place - 1)];
}

interface Between {
  /** Where the way to the stores stands. */
  storePosition?: string | null;
  imagesWithText: MetaobjectField[][];
}

/** The collections of a promotion, and what the shop puts between them. */
export function buildBannerList(
  collections: BannerCollection[],
  { storePosition, imagesWithText }: Between,
): BannerListItem[] {
  const list = collections.map((collection): BannerListItem => ({ ...collection, type: 'collection' }));
  return imagesWithText.reduce<BannerListItem[]>(
    (built, fields) => {
      const data: ImageWithText = Object.fromEntries(
        textKeys.map((key) => [key, fields.find((field) => field.key === key)]),
      );
      return insert(built, data.position?.value, { type: 'image_with_text', data });
    },
    insert(list, storePosition, { type: 'store' }),
  );
}
