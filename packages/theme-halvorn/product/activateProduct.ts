import { addFilter } from '@plovista/core/hooks/bus';
import type { ProductRecord } from '@plovista/shopify/data/catalogue/productRecord';
import { listImages, listMedia } from '@plovista/shopify/hooks/images/gallery';
import { kindOf } from '../productCard/cardRules';
import { isReadyToWear } from '../sizes/garment';
import { listSlides } from './media/mediaSlides';

/** Only on its page can a shopper say in which size a garment is to be made. */
function isMeasured(product: Partial<ProductRecord>): boolean {
  const { isGiftCard, isMembership, isHomeVisit } = kindOf(product);
  return !(isReadyToWear(product) || isGiftCard || isMembership || isHomeVisit);
}

export function activateProduct(): void {
  // The app fetches ahead what the pages of a product's neighbours start with.
  addFilter('product-page-first-picture', 'theme-halvorn', (_url: unknown, product?: ProductRecord) => {
    const [first] = listSlides(listMedia(product?.media?.edges), listImages(product, false));
    return first?.uri ?? first?.film?.poster;
  });
  addFilter('product-needs-page', 'theme-halvorn', (needsPage, product) => needsPage || isMeasured(product));
  // Whoever looks closely at a picture has the whole screen for it, without the offers above the pages.
  addFilter('custom-top-bar-pageId-hide', 'theme-halvorn', (pageIds) => [...pageIds, 'ZoomableImage']);
}
