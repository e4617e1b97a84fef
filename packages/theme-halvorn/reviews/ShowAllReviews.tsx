/*
 * Renders a link that asks the app, through an action, to open the list of a product's reviews.
 * The count in its text comes from the product's own fields, so nothing is loaded for it here.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { productIdOf } from '@plovista/shopify/blocks/reviews/productIdOf';
import { StyleSheet } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../ui/GuardedTouchable';
import { HvnText } from '../ui/HvnText';
import { type ReviewedProduct, reviewCountOf } from './reviewedProduct';

/** Leads to all reviews of a product. */
export function ShowAllReviews({
  attributes: { product },
  blockData,
  onAction,
}: BlockViewProps<{ product?: ReviewedProduct }>) {
  // Undefined when the product carries no count; the text then does without a number.
  const count = reviewCountOf(product);
  // The id is taken from the block data and the product from the attributes; both travel in the
  // action.
  const pageData = { productId: productIdOf(blockData), product };
  return (
    <GuardedTouchable
      onPress={() => void onAction?.({ action: 'OPEN_REVIEWS_LIST', params: { pageData } })}
      style={styles.link}
    >
      <HvnText color="primary" style={styles.text}>
        {count === undefined ? 'View all reviews' : `View all ${count} ${count > 1 ? 'reviews' : 'review'}`}
      </HvnText>
    </GuardedTouchable>
  );
}

const styles = StyleSheet.create({
  link: {
    alignSelf: 'flex-start',
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: HvnStyleTokens.spacing.md,
  },
  text: { textDecorationLine: 'underline' },
});
