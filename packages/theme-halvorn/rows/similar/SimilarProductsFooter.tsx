/*
 * A bar with rounded upper corners and one button, which opens the collection held in the
 * attributes. The id and the title come from the reference of that field, and the title travels in
 * the params of the action.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { markFromOutside } from '@plovista/core/template/outside';
import { StyleSheet, View } from 'react-native';
import type { MetaobjectField } from '../../queries/loadLookingForMore';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnButton } from '../../ui/HvnButton';

const { color, font, spacing } = HvnStyleTokens;

interface SimilarProductsFooterAttributes {
  collection?: MetaobjectField;
}

/** Leads from the similar products to the whole collection, with its filters. */
export function SimilarProductsFooter({
  attributes,
  onAction,
}: BlockViewProps<SimilarProductsFooterAttributes>) {
  // Without a collection or a reference both values are undefined, and the bar is drawn all the
  // same.
  const { id: collectionId, title } = attributes.collection?.reference ?? {};
  // The whole action goes through markFromOutside before it is sent.
  const open = () =>
    void onAction?.(markFromOutside({ action: 'OPEN_COLLECTION', collectionId, params: { title } }));
  return (
    <View style={styles.bar}>
      <HvnButton title="VIEW ALL" onPress={open} textStyle={{ fontFamily: font.family.medium }} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    padding: spacing.base,
    borderTopLeftRadius: spacing.base,
    borderTopRightRadius: spacing.base,
    backgroundColor: color.white,
    boxShadow: '0 -2px 8px #0000001A',
  },
});
