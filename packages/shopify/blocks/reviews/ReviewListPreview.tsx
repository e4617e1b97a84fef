/*
 * Asks for the reviews of one product and draws each with the review-item block, followed by a
 * block that leads to all of them. That last block gets only the productId, the others get their
 * review as blockData.
 */
import { itemKeys } from '@plovista/app/list/itemKeys';
import type { BlockViewProps } from '@plovista/app/types';
import { View } from 'react-native';
import { useReviewsList } from '../../hooks/reviews/useReviewsList';
import { productIdOf } from './productIdOf';

/**
 * Kept outside the component, so each render passes the same object to the hook.
 */
const filters = { default: false, limit: 5 };

/** The newest reviews of a product, with the way to all of them. */
export function ReviewListPreview({ blockData, innerBlocks, BlockItemRender, onAction }: BlockViewProps) {
  const productId = productIdOf(blockData);
  const { reviews } = useReviewsList({ productId, filters });
  // Without reviews the link to all of them is left out too.
  if (reviews.length === 0) return null;
  // The keys are built from updated_at for the whole list and matched to the reviews by index, so
  // both must keep the same order.
  const keys = itemKeys(reviews, ({ updated_at }) => updated_at);
  return (
    <View>
      {reviews.map((review, index) => (
        <BlockItemRender
          key={keys[index]}
          block={{ name: 'shopify/review-item', clientId: 'review-item', isValid: true, innerBlocks }}
          blockData={review}
          onAction={onAction}
        />
      ))}
      <BlockItemRender
        block={{ name: 'shopify/show-all-review', clientId: 'review-show-all', isValid: true }}
        blockData={{ productId }}
        onAction={onAction}
      />
    </View>
  );
}
