import type { BlockViewProps } from '@plovista/app/types';
import { View } from 'react-native';

export interface SlotProps extends Pick<BlockViewProps, 'BlockItem' | 'blockData' | 'onAction'> {
  innerBlocks: NonNullable<BlockViewProps['innerBlocks']>;
}

/** The blocks of the first slot block with this id, side by side. */
export function ProductSlotBlock({
  innerBlocks,
  slotId,
  BlockItem,
  ...props
}: SlotProps & { slotId: string }) {
  const slot = innerBlocks.find((block) => block.attributes?.slotId === slotId && block.innerBlocks);
  return slot?.innerBlocks?.map((block, index) => (
    <View key={String(block.id ?? block.clientId ?? index)} style={{ marginHorizontal: 2 }}>
      <BlockItem {...props} block={block} />
    </View>
  ));
}
