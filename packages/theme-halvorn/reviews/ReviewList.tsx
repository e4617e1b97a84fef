import { itemKeys } from '@plovista/app/list/itemKeys';
import type { BlockViewProps } from '@plovista/app/types';
import { StateButton } from '@plovista/app/ui/StateButton';
import { productIdOf } from '@plovista/shopify/blocks/reviews/productIdOf';
import { describeSummary } from '@plovista/shopify/hooks/reviews/reviews';
import { useProductReviewSummary } from '@plovista/shopify/hooks/reviews/useReviewsList';
import { ActivityIndicator, FlatList, StyleSheet, View } from 'react-native';
import { ratingText } from '../product/title/rating';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnText } from '../ui/HvnText';
import { ReviewListProductHeader } from './ReviewListProductHeader';
import { ReviewRatingBar } from './ReviewRatingBar';
import { ReviewStars } from './ReviewStars';
import { type ReviewedProduct, reviewCountOf, reviewWord } from './reviewedProduct';
import { reviewKey } from './reviewKey';
import { StarTabs } from './StarTabs';
import { useStarReviews } from './useStarReviews';

const { color, spacing } = HvnStyleTokens;

interface PageData {
  product?: ReviewedProduct;
}

/** All reviews of a product, page after page. */
export function ReviewList({
  blockData,
  innerBlocks,
  currentAction,
  BlockItemRender,
  onAction,
}: BlockViewProps) {
  const { product }: PageData = currentAction?.params?.pageData ?? {};
  const productId = productIdOf(blockData) ?? product?.id;
  const list = useStarReviews(productId);
  const {
    reviews = [],
    star,
    chooseStar,
    isLoading,
    isError,
    isPageFetching,
    hasNextPage,
    fetchNextPage,
  } = list;
  const keys = itemKeys(reviews, reviewKey);

  return (
    <FlatList
      style={styles.list}
      data={reviews}
      keyExtractor={(_, index) => keys[index] ?? String(index)}
      renderItem={({ item }) => (
        <BlockItemRender
          block={{ name: 'shopify/review-item', clientId: 'review-item', isValid: true, innerBlocks }}
          blockData={item}
          onAction={onAction}
        />
      )}
      ListHeaderComponent={
        <View style={styles.head}>
          {product && <ReviewListProductHeader product={product} />}
          {product && <Figures product={product} />}
          <StarBars productId={productId} onChoose={chooseStar} />
          <HvnText size="md" face="medium" accessibilityRole="header">
            {product ? `All Reviews (${reviewCountOf(product) ?? 0})` : 'All Reviews'}
          </HvnText>
          <View style={styles.tabs}>
            <StarTabs star={star} onChoose={chooseStar} />
          </View>
          {isLoading && <Spinner />}
        </View>
      }
      ListEmptyComponent={
        isLoading || isError ? null : (
          <HvnText color="lightText" style={styles.empty}>
            No reviews found
          </HvnText>
        )
      }
      ListFooterComponent={
        <View style={styles.foot}>
          {isPageFetching && reviews.length > 0 && <Spinner />}
          {isError && !isPageFetching && (
            <>
              <HvnText color="pink" accessibilityRole="alert">
                Error loading reviews
              </HvnText>
              <StateButton onPress={() => void fetchNextPage()}>RETRY</StateButton>
            </>
          )}
        </View>
      }
      onEndReachedThreshold={0.3}
      onEndReached={() => {
        if (hasNextPage && !isPageFetching && !isError) void fetchNextPage();
      }}
      // Further pages bring reviews that belong above those in sight.
      maintainVisibleContentPosition={keepsPlace}
    />
  );
}

const Spinner = () => <ActivityIndicator size="small" color={color.textOrange} />;

const keepsPlace = { minIndexForVisible: 0 };

/** The product's rating as the catalogue knows it. */
function Figures({ product }: { product: ReviewedProduct }) {
  const average = ratingText(product);
  const count = reviewCountOf(product) ?? 0;
  return (
    <View style={styles.figures}>
      <HvnText size="xxxl" face="medium">
        {Number(average ?? 0).toFixed(1)}
      </HvnText>
      <View style={styles.stars}>
        <ReviewStars average={average} />
        <HvnText color="lightText">{`${count} ${reviewWord(count)}`}</HvnText>
      </View>
    </View>
  );
}

interface StarBarsProps {
  productId: string | undefined;
  onChoose: (star: number) => void;
}

/** How all reviews share out among the stars, as the service counts them. */
function StarBars({ productId, onChoose }: StarBarsProps) {
  const { Summary = {} } = useProductReviewSummary({ productId });
  return (
    <View>
      {describeSummary(Summary).ratings.map(({ rating, count, percentage }) => (
        <ReviewRatingBar
          key={rating}
          stars={rating}
          count={count}
          total={Number(percentage) / 100}
          onPress={() => onChoose(rating)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: color.white },
  head: { gap: spacing.md, paddingHorizontal: spacing.md, paddingTop: spacing.md },
  // The strip scrolls from edge to edge.
  tabs: { marginHorizontal: -spacing.md },
  figures: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  stars: { gap: spacing.mini },
  foot: { alignItems: 'center', gap: spacing.base, padding: spacing.md },
  empty: { padding: spacing.xl, textAlign: 'center' },
});
