/*
 * Lays out the titles and descriptions of the inner blocks two to a line, in their order, and
 * draws nothing for a gift card. Five facts give lines of two, two and one.
 */
import type { BlockViewProps } from '@plovista/app/types';
import chunk from 'lodash/chunk';
import { StyleSheet, View } from 'react-native';
import { isGiftCard } from '../product/isGiftCard';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnText } from '../ui/HvnText';

const { getFontSize, spacing } = HvnStyleTokens;

interface Fact {
  title?: string;
  description?: string;
}

/** Facts in two columns. */
export function DetailsGrid({
  innerBlocks = [],
  blockData,
}: Pick<BlockViewProps, 'innerBlocks' | 'blockData'>) {
  if (isGiftCard(blockData)) return null;
  // A block without attributes stays in the list as undefined and leaves an empty cell, so the
  // facts after it keep their places.
  const facts = innerBlocks.map(({ attributes }) => attributes as Fact | undefined);
  return (
    <View style={styles.grid}>
      {chunk(facts, 2).map((pair, line) => (
        <View key={line} style={styles.line}>
          {pair.map((fact, index) => (
            <View key={index} style={styles.cell}>
              <HvnText face="medium" size="md">
                {fact?.title}
              </HvnText>
              <HvnText size="small" color="lightText" style={styles.text}>
                {fact?.description}
              </HvnText>
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

const faint = '#5B5B5B26';

/**
 * Each border is drawn by one side only: the grid draws the top, a line its bottom and a cell its
 * end edge. The fixed half width keeps a lone last fact in its column.
 */
const styles = StyleSheet.create({
  grid: { borderTopWidth: 1, borderColor: faint },
  line: { flexDirection: 'row', borderBottomWidth: 1, borderColor: faint },
  cell: { width: '50%', gap: spacing.nano, padding: spacing.md, borderEndWidth: 1, borderColor: faint },
  text: { lineHeight: getFontSize(19) },
});
