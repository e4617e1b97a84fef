import { applyFilters } from '@plovista/core/hooks/bus';
import { getExtensionAsBoolean } from '@plovista/core/plugins/extensionSettings';
import { type ProductRecord, readProductRecord } from '@plovista/shopify/data/catalogue/productRecord';
import { listImages, listMedia } from '@plovista/shopify/hooks/images/gallery';
import { Image } from 'expo-image';
import { listSlides } from '../product/pictures/slides';

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'product-page-first-picture': (url: string | undefined, product?: ProductRecord) => string | undefined;
  }
}

/** Has the picture that a product's page starts with in the cache before the page opens. */
export function fetchFirstPicture(product: unknown): void {
  const node = readProductRecord(product);
  const showsMedia = getExtensionAsBoolean('shopify', 'enable_pdp_video_media');
  const [first] = listSlides(listImages(node, false), showsMedia ? listMedia(node?.media?.edges) : []);
  // A theme may draw that page otherwise.
  const url = applyFilters('product-page-first-picture', first?.uri ?? first?.film?.poster, node);
  if (url) void Image.prefetch(url);
}
