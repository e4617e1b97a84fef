import type { BlockViewProps } from '@plovista/app/types';
import type { ActionRecord, BlockView } from '@plovista/core/types';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { RowTitle } from '../RowTitle';
import { followTile } from './followTile';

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

/** A tile of these rows is reported as standing under its own title. */
export function pressTile(props: BlockViewProps<CollectionTile>, action = props.attributes.plovistaAction) {
  const { title } = props.attributes;
  followTile(props, { action, title, heading: title });
}

const styles = StyleSheet.create({
  block: { gap: spacing.base, paddingVertical: spacing.base },
  title: { paddingHorizontal: spacing.base },
  strip: { gap: 10, paddingHorizontal: spacing.base },
});
