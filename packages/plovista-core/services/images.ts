import { applyFilters } from '../hooks/bus';

export interface ImageSize {
  width?: number;
  height?: number;
}

export interface ImageSizeOptions {
  /** The place where the image shows, such as "product-detail-image". */
  type?: string;
  customSize?: ImageSize;
}

declare module '../hooks/points' {
  interface Filters {
    'plovista-image-url-helper': (url: string, options?: ImageSizeOptions) => string;
    'plovista-image-sizes': (size: ImageSize | null, options: ImageSizeOptions) => ImageSize | null;
  }
}

/** The address of an image in the size that the shop's plug-in chooses for the place. */
export const imageSizeHelper = (url: string, options?: ImageSizeOptions): string =>
  applyFilters('plovista-image-url-helper', url, options);

export function getImageSize(options: ImageSizeOptions): ImageSize | null {
  const { customSize } = options;
  if (customSize && Object.keys(customSize).length > 0) return customSize;
  return applyFilters('plovista-image-sizes', null, options);
}
