import { applyFilters } from '@plovista/core/hooks/bus';

interface Size {
  width?: number | null;
  height?: number | null;
}

/** An image's height over its width, 1 when it has no size. Shops may give all images of a place the same. */
export function getImageRatio(image: Size | undefined, filterName: string): number {
  const ratio = (image?.height ?? 0) / (image?.width ?? 0);
  const own = Number.isFinite(ratio) && ratio > 0 ? ratio : 1;
  return applyFilters(filterName, own) || own;
}
