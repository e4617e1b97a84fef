/*
 * Draws a row that can be pressed and sends the OPEN_REVIEWS_LIST action with the product's id as
 * page data. The list of all reviews reads that productId from its blockData, so the key must keep
 * its name.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { StyleSheet } from 'react-native';
import { productIdOf } from './productIdOf';

/** Leads to all reviews of a product. */
export function ShowAllReviews({ blockData, onAction }: BlockViewProps) {
  // productIdOf is shared with the preview of the reviews, which hands over its data as {
  // productId }.
  const pageData = { productId: productIdOf(blockData) };
  return (
    <AppTouchable
      onPress={() => void onAction?.({ action: 'OPEN_REVIEWS_LIST', params: { pageData } })}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <ThemeText fontFamily="bold">See All Reviews</ThemeText>
      <Icon name="chevron-right" size={16} color="#1B1B1B" />
    </AppTouchable>
  );
}

/**
 * The minimum height keeps the row easy to hit, though its text is much lower.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    paddingHorizontal: 12,
    backgroundColor: '#FFFFFF',
  },
  pressed: { opacity: 0.7 },
});
