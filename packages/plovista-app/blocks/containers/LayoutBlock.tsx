/*
 * Translates `displayType` into page attributes and leaves the drawing to `InnerBlocks`.
 */
import type { ViewStyle } from 'react-native';
import type { BlockViewProps } from '../../types';
import { InnerBlocks } from '../InnerBlocks';

export interface LayoutAttributes {
  displayType?: {
    type?: string;
    attributes?: { horizontalStyles?: ViewStyle; stackedStyles?: ViewStyle; numColumns?: number };
  };
}

/** Shows its inner blocks side by side, or stacked in columns. */
export function LayoutBlock(props: BlockViewProps<LayoutAttributes>) {
  // Both defaults let a block without `displayType`, or without its inner `attributes`, fall to
  // the stacked form instead of throwing.
  const { type, attributes: { horizontalStyles, stackedStyles, numColumns } = {} } =
    props.attributes.displayType ?? {};
  // Each direction hands its style over under a different key, and `numColumns` counts only when
  // stacked.
  const pageAttributes =
    type === 'horizontal'
      ? { horizontal: true, flatListContentContainerStyle: horizontalStyles }
      : { horizontal: false, contentContainerStyle: stackedStyles, numColumns };
  return <InnerBlocks {...props} pageAttributes={pageAttributes} customBlockData={props.blockData} />;
}
