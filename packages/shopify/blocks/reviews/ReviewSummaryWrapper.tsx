import type { BlockViewProps } from '@plovista/app/types';
import type { DataSourceRecord } from '@plovista/core/types';
import { readProduct } from '../../data/catalogue/productRecord';
import { innerAttributes } from '../products/innerAttributes';

const summaryOfProduct: DataSourceRecord = {
  source: 'shopify',
  attributes: {
    methodName: 'getReviewSummary',
    params: { productId: '{{blockData.node.id}}' },
    mapping: { items: 'data.data.judgemeReviewCount' },
    reloadOnFocus: true,
  },
  repeatable: 'Yes',
  repeatItem: 'DataSource',
};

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
