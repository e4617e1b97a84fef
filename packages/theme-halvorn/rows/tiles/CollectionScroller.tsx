import type { BlockViewProps } from '@plovista/app/types';
import type { ActionRecord, BlockView } from '@plovista/core/types';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { reportPromotion } from '../../analytics/reportPromotion';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { RowTitle } from '../RowTitle';

const { spacing } = HvnStyleTokens;

export interface CollectionTile {
  featureImage?: string;
  title?: string;
  description?: string;
  buttonText?: string;
  plovistaAction?: ActionRecord;
}

interface CollectionScrollerProps extends BlockViewProps<{ title?: string }> {
  /** Draws each inner block, as wide as the frame that it gets. */
  tile: { View: BlockView };
}

/** Promoted collections in a strip. The next one shows at its edge. */
export function CollectionScroller({
  tile,
  attributes,
  innerBlocks = [],
  blockData,
  BlockItemRender,
  onAction,
}: CollectionScrollerProps) {
  const { title } = attributes;
  const { width } = useWindowDimensions();
  const isAlone = innerBlocks.length === 1;
  return (
    <View style={styles.block}>
      {title ? <RowTitle style={styles.title}>{title}</RowTitle> : null}
      <ScrollView
        horizontal
        bounces={false}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.strip}
      >
        {innerBlocks.map((block, index) => (
          <View key={index} style={{ width: width - (isAlone ? 24 : 80) }}>
            <BlockItemRender
              block={block}
              Block={tile}
              blockData={blockData}
              blocksViewItemIndex={index}
              onAction={onAction}
            />
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

/** Runs what a tile leads to, or another action in its place, and reports the press. */
export function followTile(
  {
    attributes,
    clientId,
    onAction,
    blocksViewItemIndex,
  }: Pick<BlockViewProps<CollectionTile>, 'attributes' | 'clientId' | 'onAction' | 'blocksViewItemIndex'>,
  action = attributes.plovistaAction,
): void {
  const { title } = attributes;
  if (action) void onAction?.(action);
  reportPromotion({
    promotion_id: clientId,
    promotion_name: title,
    creative_name: title,
    creative_slot: `${title} | ${blocksViewItemIndex}`,
  });
}

const styles = StyleSheet.create({
  block: { gap: spacing.base, paddingVertical: spacing.base },
  title: { paddingHorizontal: spacing.base },
  strip: { gap: 10, paddingHorizontal: spacing.base },
});
