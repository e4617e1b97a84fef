/*
 * Wraps the summary block in a data source that asks for the review figures of the page's product.
 * The figures reach the block through the summary_data template, and the product's id beside them
 * as an attribute.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { readProduct } from '../../data/catalogue/productRecord';
import { shopifySource } from '../../data/requests/shopifySource';
import { innerAttributes } from '../products/innerAttributes';

/**
 * The id is a template on blockData.node.id, filled in from the page's product.
 */
const summaryOfProduct = shopifySource('getReviewSummary', 'data.data.judgemeReviewCount', {
  attributes: { params: { productId: '{{blockData.node.id}}' }, reloadOnFocus: true },
});

/**
 * A template that is nothing but {{blockItem}} stands for the whole item, not for one of its
 * fields.
 */
const look = {
  viewSingle: true,
  summary_data: '{{blockItem}}',
  loadingLayout: 'normal',
  __plovistaStylesClassName: 'productGridWidgetCustomStyles',
};

/** How the product of the page is rated. It asks again whenever the shopper comes back, perhaps from writing a review. */
export function ReviewSummaryWrapper(props: BlockViewProps) {
  const { attributes, innerBlocks, blockData, BlockItem, BlocksView, currentAction, onAction } = props;
  const productId = readProduct(blockData)?.node.id;
  // Without an id there is no product to ask about, so neither the block nor its request comes
  // about. Further down, productId stands before the attributes, which may therefore override it,
  // while dataSource comes last and can't be replaced by them.
  if (!productId) return null;
  return (
    <BlockItem
      block={{
        name: 'shopify/review-summery',
        clientId: 'review-summery',
        isValid: true,
        innerBlocks,
        attributes: innerAttributes(look, { productId, ...attributes, dataSource: summaryOfProduct }),
      }}
      blockData={blockData}
      BlocksView={BlocksView}
      currentAction={currentAction}
      onAction={onAction}
    />
  );
}
