/*
 * Draws stores as cards, one below the other. StoreList is the plain list that BrowseCity fills
 * with what was found; DetailStoreList wraps it as a block with a heading and takes its stores
 * from the attributes.
 */
import type { BlockViewProps, OnAction } from '@plovista/app/types';
import { toList } from '@plovista/core/template/toList';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import type { StoreMetaobject } from '../directory/storeDirectory';
import { StoreCard } from './StoreCard';

const { spacing } = HvnStyleTokens;

/**
 * The id as key keeps a card, and the rating query in it, with its store when a new search changes
 * the list.
 */
export const StoreList = ({ stores, onAction }: { stores: StoreMetaobject[]; onAction?: OnAction }) => (
  <View style={styles.list}>
    {stores.map((store) => (
      <StoreCard key={store.node.id} item={store} onAction={onAction} />
    ))}
  </View>
);

/** The stores of one city, on its page. */
export const DetailStoreList = ({
  attributes: { storeList },
  onAction,
}: BlockViewProps<{ storeList?: StoreMetaobject[] }>) => (
  <View style={styles.section}>
    <HvnText face="medium" size="lg" accessibilityRole="header">
      Stores
    </HvnText>
    <StoreList stores={toList(storeList)} onAction={onAction} />
  </View>
);

const styles = StyleSheet.create({
  list: { gap: spacing.md },
  section: { gap: spacing.md, padding: spacing.md },
});
