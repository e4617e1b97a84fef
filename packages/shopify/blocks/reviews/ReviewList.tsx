/*
 * Hands a single review-item block to BlockItem together with a data source, and doesn't walk
 * through the reviews itself. The source is either the page's own or the one below, which asks for
 * the reviews of the productId in blockData.
 */
import type { BlockViewProps } from '@plovista/app/types';
import type { DataSourceRecord } from '@plovista/core/types';
import { shopifySource } from '../../data/requests/shopifySource';
import { innerAttributes } from '../products/innerAttributes';

/**
 * The second argument is the path to the reviews in the answer. The template takes the id from the
 * page's blockData, so the page must be opened with a productId there.
 */
const reviewsOfProduct = shopifySource('getReviews', 'data.data.judgemeReviews.reviews', {
  attributes: { params: { productId: '{{blockData.productId}}' } },
});

const look = {
  hasPages: true,
  loadingLayout: 'normal',
  saleBadgeStyle: { textStyle: { color: 'white' }, containerStyle: { backgroundColor: '#E63F12' } },
  __plovistaStylesClassName: 'productGridWidgetCustomStyles',
};

/** All reviews of the product that the page was opened for, page after page. */
export function ReviewList(props: BlockViewProps<{ customDataSource?: DataSourceRecord }>) {
  const { attributes, innerBlocks, blockData, BlockItem, BlocksView, currentAction, onAction } = props;
  // With || an empty value also falls back to the default. The result is spread in after the
  // attributes, so it replaces a dataSource that they may carry.
  const dataSource = attributes.customDataSource || reviewsOfProduct;
  return (
    <BlockItem
      block={{
        name: 'shopify/review-item',
        clientId: 'review-item',
        isValid: true,
        innerBlocks,
        attributes: innerAttributes(look, { ...attributes, dataSource }),
      }}
      blockData={blockData}
      BlocksView={BlocksView}
      currentAction={currentAction}
      onAction={onAction}
    />
  );
}
