import { I18nManager, type NativeScrollEvent } from 'react-native';

/** How far a list that scrolls sideways has moved from its first item. A phone always measures from the left. */
export const distanceFromStart = ({
  contentOffset,
  contentSize,
  layoutMeasurement,
}: NativeScrollEvent): number =>
  I18nManager.isRTL ? contentSize.width - layoutMeasurement.width - contentOffset.x : contentOffset.x;

/** The offset that takes a list so far from its first item. */
export const offsetAtDistance = (distance: number): number => distance;
