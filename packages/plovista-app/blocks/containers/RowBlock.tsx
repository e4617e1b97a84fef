/*
 * Builds one container style from the box and flex attributes and lets `InnerBlocks` draw the
 * children in it.
 */
import type { ViewStyle } from 'react-native';
import type { BlockViewProps } from '../../types';
import { type BoxAttributes, boxStyle } from '../boxStyle';
import { InnerBlocks } from '../InnerBlocks';

export interface RowAttributes extends BoxAttributes {
  direction?: ViewStyle['flexDirection'];
  justify?: ViewStyle['justifyContent'];
  alignment?: ViewStyle['alignItems'];
}

/** Lays its inner blocks out in a styled flex box. */
export function RowBlock(props: BlockViewProps<RowAttributes>) {
  const { direction = 'row', justify = 'center', alignment = 'center', advancedStyle } = props.attributes;
  // Later entries win: `advancedStyle` comes last, so its `justifyContent` beats `justify`.
  const contentContainerStyle = {
    ...boxStyle(props.attributes),
    flexDirection: direction,
    justifyContent: justify,
    alignItems: alignment,
    ...advancedStyle,
  };
  // `renderType` is repeated because passing `pageAttributes` replaces the default of
  // `InnerBlocks` whole.
  return (
    <InnerBlocks
      {...props}
      pageAttributes={{ renderType: 'normal', contentContainerStyle }}
      customBlockData={props.blockData}
    />
  );
}
