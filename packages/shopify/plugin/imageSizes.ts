import { addFilter } from '@plovista/core/hooks/bus';
import type { ImageSize, ImageSizeOptions } from '@plovista/core/services/images';
import { isRecord } from '@plovista/platform/isRecord';
import { imageResize } from '../hooks/images/imageResize';
import type { ShopifySettings } from './settings';

export interface SizeEntry {
  /** What the editor of the settings calls it. */
  title?: string;
  image_context?: string;
  max_width?: unknown;
  max_height?: unknown;
}

/** No side is 0 points long: such a text, like an empty one, sets no limit. */
const readSide = (text: unknown): number | undefined =>
  (typeof text === 'string' && Number.parseInt(text, 10)) || undefined;

/** Tells how large an image is asked for, by the place where it shows. */
export function activateImageSizeFilter({ settings }: { settings: ShopifySettings }): void {
  const entries: SizeEntry[] = Array.isArray(settings.image_size) ? settings.image_size.filter(isRecord) : [];
  const sizes = new Map(
    entries.map(({ image_context, max_width, max_height }): [unknown, ImageSize] => [
      image_context,
      { width: readSide(max_width), height: readSide(max_height) },
    ]),
  );
  addFilter('plovista-image-sizes', 'plovista-shopify', (_size: unknown, { type }: ImageSizeOptions = {}) => {
    const size = sizes.get(type);
    if (size?.width || size?.height) return size;
    return { width: type === 'collection-page-product' ? 400 : 800 };
  });
}

/** The large pictures of a product page come in one size. */
export function resizeSwiperImages(settings: ShopifySettings): void {
  const { width, height } = settings.product_detail_image_swiper_size ?? {};
  const size = { width: width || 1080, height: height || 1080 };
  addFilter(
    'plovista-image-url-helper',
    'custom-plovista-image-url-helper',
    (url: string, options?: ImageSizeOptions) =>
      options?.type === 'product-detail-image-swiper' ? imageResize(url, size) : url,
  );
}
