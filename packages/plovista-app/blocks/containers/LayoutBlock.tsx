import type { ViewStyle } from 'react-native';
import type { BlockViewProps } from '../../types';

export interface LayoutAttributes {
  displayType?: {
    type?: string;
    attributes?: { horizontalStyles?: ViewStyle; stackedStyles?: ViewStyle; numColumns?: number };
  };
}

/** Shows its inner blocks side by side, or stacked in columns. */
export function LayoutBlock({
  attributes,
  innerBlocks,
  blockData,
  BlocksView,
  onAction,
}: BlockViewProps<LayoutAttributes>) {
  const { type, attributes: { horizontalStyles, stackedStyles, numColumns } = {} } =
    attributes.displayType ?? {};
  const pageAttributes =
    type === 'horizontal'
      ? { horizontal: true, flatListContentContainerStyle: horizontalStyles }
      : { horizontal: false, contentContainerStyle: stackedStyles, numColumns };
  return BlocksView ? (
    <BlocksView
      inAppPage={{ blocks: innerBlocks, attributes: pageAttributes }}
      customBlockData={blockData}
      onAction={onAction}
    />
  ) : null;
}
