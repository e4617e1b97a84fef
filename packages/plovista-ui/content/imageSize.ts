import type { ImageStyle } from 'react-native';
import { dimension } from './pageNumbers';

export interface SizeAttributes {
  width?: number | string;
  height?: number | string;
  /** Takes the place of the width and the height: the image is as wide as its place. */
  aspectRatio?: number | string;
}

export function imageSize({ width = 100, height = 100, aspectRatio }: SizeAttributes): ImageStyle {
  if (!aspectRatio) return { width: dimension(width), height: dimension(height) };
  const ratio = Number.parseFloat(String(aspectRatio));
  return ratio > 0 ? { aspectRatio: ratio } : {};
}
