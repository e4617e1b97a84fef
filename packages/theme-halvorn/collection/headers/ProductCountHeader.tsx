/*
 * Shows a centred line and a description above a collection. The handle from the block data goes
 * to the web shop query, and the block's attributes may then replace either text from the answer.
 * Nothing is drawn until that answer has come, even where both attributes are set.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { stripTags } from '@plovista/app/ui/stripTags';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { decodeHTML } from 'entities/decode';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { collectionOf } from '../pageCollection';
import { useStoreCollection } from './storeCollection';

const { spacing } = HvnStyleTokens;

interface HeaderTexts {
  subTitle?: string;
  description?: string;
}

/** How many products a collection has, and what the shop says of it. */
export function ProductCountHeader({ attributes, blockData }: BlockViewProps<HeaderTexts>) {
  const { collection } = useStoreCollection(collectionOf(blockData).handle);
  // A count of 0 ends here just like a missing one, so an empty collection gets no header at all.
  if (!collection?.products_count) return null;
  // Only null or undefined falls back to the count, such as "16 Products". An empty string stays
  // as it is and hides the line below.
  const subTitle = attributes.subTitle ?? `${collection.products_count} Products`;
  const description = attributes.description ?? collection.description;
  return (
    <View style={styles.header}>
      {subTitle ? (
        <PlovistaText category="highlighter1" status="grey">
          {subTitle}
        </PlovistaText>
      ) : null}
      {description ? (
        <HvnText color="lightText" style={styles.description}>
          {decodeHTML(stripTags(description)).trim()}
        </HvnText>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { alignItems: 'center', gap: spacing.nano, padding: spacing.md },
  description: { lineHeight: 21, textAlign: 'center' },
});
