import { addFilter } from '@plovista/core/hooks/bus';
import type { ProductRecord } from '@plovista/shopify/data/catalogue/productRecord';
import { listImages, listMedia } from '@plovista/shopify/hooks/images/gallery';
import { listSlides } from './media/mediaSlides';

export function activateProduct(): void {
  // The app fetches ahead what the pages of a product's neighbours start with.
  addFilter('product-page-first-picture', 'theme-halvorn', (_url: unknown, product?: ProductRecord) => {
    const [first] = listSlides(listMedia(product?.media?.edges), listImages(product, false));
    return first?.uri ?? first?.film?.poster;
  });
  // Whoever looks closely at a picture has the whole screen for it, without the offers above the pages.
  addFilter('custom-top-bar-pageId-hide', 'theme-halvorn', (pageIds) => [...pageIds, 'ZoomableImage']);
}
