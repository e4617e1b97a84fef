import { toInteger } from '@plovista/core/appSettings/readers';
import type { SwiperRecord } from './entries';

interface Room {
  /** As wide as a slide is. */
  width: number;
  /** Of tablets and the like. */
  isWide: boolean;
  customImageHeight?: number | string;
}

/** A picture that tells its size shows whole; others are as high as the page says, or as screens have room for. */
export function slideHeight(
  { dimensions }: SwiperRecord,
  { width, isWide, customImageHeight }: Room,
): number {
  if (dimensions?.width && dimensions.height) return (width * dimensions.height) / dimensions.width;
  return toInteger(customImageHeight) || (isWide ? 300 : 200);
}
