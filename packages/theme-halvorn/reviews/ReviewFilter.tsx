import { itemKeys } from '@plovista/app/list/itemKeys';
import type { BlockViewProps } from '@plovista/app/types';
import { StateButton } from '@plovista/app/ui/StateButton';
import { usePageState } from '@plovista/core/state/pageState';
import { productIdOf } from '@plovista/shopify/blocks/reviews/productIdOf';
import { readProduct } from '@plovista/shopify/data/catalogue/productRecord';
import { useEffect, useEffectEvent } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnText } from '../ui/HvnText';
import { type ReviewedProduct, reviewCountOf } from './reviewedProduct';
import { reviewKey } from './reviewKey';
import { StarTabs } from './StarTabs';
import { useStarReviews } from './useStarReviews';

const { color, spacing } = HvnStyleTokens;

const shownAtMost = 5;

/** The first reviews of a product on its page, with the way to all of them. */
export function ReviewFilter({
  blockData,
  innerBlocks,
  currentAction,
  BlockItemRender,
  onAction,
}: BlockViewProps) {
  const productId = productIdOf(blockData);
  const { reviews, star, chooseStar, isLoading, isError, fetchNextPage } = useStarReviews(productId);
  const selected = usePageState((state) => Number(state.selectedRating) || undefined);
  const follow = useEffectEvent(() => chooseStar(selected));
  // biome-ignore lint/correctness/useExhaustiveDependencies: another star of the summary is followed, once
  useEffect(() => follow(), [selected]);

  if (!reviews || (reviews.length === 0 && !star)) return null;

  const keys = itemKeys(reviews, reviewKey);
  const isUnknown = isError && reviews.length === 0;
  const opened = readProduct(blockData) ?? readProduct(currentAction?.params?.pageData);
  const product: ReviewedProduct = opened?.node ?? {};
  return (
    <View style={styles.block}>
      <HvnText size="md" face="medium" accessibilityRole="header" style={styles.inset}>
        {isUnknown ? 'All Reviews' : `All Reviews (${reviews.length})`}
      </HvnText>
      <StarTabs star={star} onChoose={chooseStar} />
      {isLoading && <ActivityIndicator size="small" color={color.textOrange} />}
      {isError && (
        <View style={styles.failure}>
          <HvnText color="pink" accessibilityRole="alert">
            Error loading reviews
          </HvnText>
          <StateButton onPress={() => void fetchNextPage()}>RETRY</StateButton>
        </View>
      )}
      {reviews.length === 0 && !isLoading && !isError && (
        <HvnText color="lightText" style={styles.inset}>
          No reviews found
        </HvnText>
      )}
      <View>
        {reviews.slice(0, shownAtMost).map((review, index) => (
          <BlockItemRender
            key={keys[index]}
            block={{ name: 'shopify/review-item', clientId: 'review-item', isValid: true, innerBlocks }}
            blockData={review}
            onAction={onAction}
          />
        ))}
      </View>
      {Number(reviewCountOf(product)) > shownAtMost && (
        <BlockItemRender
          block={{
            name: 'shopify/show-all-review',
            clientId: 'review-show-all',
            isValid: true,
            attributes: { product, ___excludeParsing: ['product'] },
          }}
          blockData={{ productId }}
          onAction={onAction}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: spacing.base, paddingVertical: spacing.md },
  failure: { alignItems: 'center', gap: spacing.base, paddingHorizontal: spacing.md },
  inset: { paddingHorizontal: spacing.md },
});
