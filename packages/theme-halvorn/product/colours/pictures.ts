import { Image } from 'expo-image';
import type { ColourVariantItem } from './loadProducts';

/** Loads ahead what the page of each colour shows first. */
export function prefetchPictures(colours: ColourVariantItem[]): void {
  const urls = colours.flatMap(({ imageUrl }) => imageUrl || []);
  if (urls.length > 0) void Image.prefetch(urls);
}
