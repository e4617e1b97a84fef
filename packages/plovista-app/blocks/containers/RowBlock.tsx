import type { ViewStyle } from 'react-native';
import type { BlockViewProps } from '../../types';
import { type BoxAttributes, boxStyle } from '../boxStyle';

export interface RowAttributes extends BoxAttributes {
  direction?: ViewStyle['flexDirection'];
  justify?: ViewStyle['justifyContent'];
  alignment?: ViewStyle['alignItems'];
}

/** Lays its inner blocks out in a styled flex box. */
export function RowBlock({
  attributes,
  innerBlocks,
  blockData,
  BlocksView,
  onAction,
}: BlockViewProps<RowAttributes>) {
  const { direction = 'row', justify = 'center', alignment = 'center', advancedStyle } = attributes;
  const contentContainerStyle = {
    ...boxStyle(attributes),
    flexDirection: direction,
    justifyContent: justify,
    alignItems: alignment,
    ...advancedStyle,
  };
  return BlocksView ? (
    <BlocksView
      inAppPage={{ blocks: innerBlocks, attributes: { renderType: 'normal', contentContainerStyle } }}
      customBlockData={blockData}
      onAction={onAction}
    />
  ) : null;
}
