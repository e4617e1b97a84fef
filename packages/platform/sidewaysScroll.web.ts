import type { NativeScrollEvent } from 'react-native';
import { textDirection } from './textDirection';

/** Where the text runs from right to left, a browser counts from zero down. */
export const distanceFromStart = ({ contentOffset }: NativeScrollEvent): number => Math.abs(contentOffset.x);

export const offsetAtDistance = (distance: number): number =>
  textDirection.isRightToLeft() ? -distance : distance;
