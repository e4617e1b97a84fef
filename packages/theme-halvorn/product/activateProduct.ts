import { addFilter } from '@plovista/core/hooks/bus';
import type { ProductRecord } from '@plovista/shopify/data/catalogue/productRecord';
import { listImages, listMedia } from '@plovista/shopify/hooks/images/gallery';
import { listSlides } from './media/mediaSlides';

/** Which picture the page of a product starts with: the app fetches those of its neighbours ahead. */
export function activateProduct(): void {
  addFilter('product-page-first-picture', 'theme-halvorn', (_url: unknown, product?: ProductRecord) => {
    const [first] = listSlides(listMedia(product?.media?.edges), listImages(product, false));
    return first?.uri ?? first?.film?.poster;
  });
}
