import { applyFilters } from '@plovista/core/hooks/bus';

interface Size {
  width?: number | null;
  height?: number | null;
}

type RatioFilter = 'product-grid-image-ratio' | 'pdp-image-ratio';

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'product-grid-image-ratio': (ratio: number) => number | undefined;
    'pdp-image-ratio': (ratio: number) => number | undefined;
  }
}

/** An image's height over its width, 1 when it has no size. Shops may give all images of a place the same. */
export function getImageRatio(image: Size | undefined, filterName: RatioFilter): number {
  const ratio = (image?.height ?? 0) / (image?.width ?? 0);
  const own = Number.isFinite(ratio) && ratio > 0 ? ratio : 1;
  return applyFilters(filterName, own) || own;
}
