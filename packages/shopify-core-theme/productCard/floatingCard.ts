import { useWindowDimensions, type ViewStyle } from 'react-native';
import type { ProductCardAttributes } from './cardProps';

/** How wide the second and the third card are in a strip: more on tablets and in windows that lie on their side. */
export function useStripWidth(): number {
  const { width, height } = useWindowDimensions();
  return height / width < 1.6 ? 300 : 196;
}

/** What a small card changes of its picture. */
export const pictureSize = (
  { size, gridViewListing }: Pick<ProductCardAttributes, 'size' | 'gridViewListing'>,
  ratio: number,
): ViewStyle | undefined =>
  size === 'sm'
    ? { aspectRatio: undefined, height: 80 * ratio, ...(!gridViewListing && { width: 100 }) }
    : undefined;
