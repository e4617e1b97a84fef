import type { BlockViewProps } from '@plovista/app/types';
import type { UnknownRecord } from '@plovista/core/types';
import { BlockCard, type BlockCardAttributes } from '@plovista/ui/rows/BlockCard';
import { shopifySource } from '../../data/requests/shopifySource';

interface RecommendationAttributes extends BlockCardAttributes {
  /** Names the product that the others go with, and perhaps how many of them there may be. */
  dataSourceParams?: UnknownRecord;
  isInsideCartPage?: unknown;
  /** The text of the button in the title's line, and whether there is one. */
  ctaText?: string;
  showViewMoreButton?: unknown;
}

const recommendations = (params?: UnknownRecord) =>
  shopifySource('productRecommendations', 'data.data.productRecommendations', {
    attributes: { params: { ...params } },
    // The page may still be loading its product.
    runDefault: false,
    canRunFn: () => Boolean(params?.productId),
  });

/** A strip of what the shop recommends with a product, drawn by the shop's own product list. */
export function ProductRecommendation({
  attributes,
  clientId,
  BlocksView,
  currentAction,
  handleScroll,
  onAction,
}: BlockViewProps<RecommendationAttributes>) {
  const { dataSourceParams, isInsideCartPage, showViewMoreButton, ctaText } = attributes;
  const list = {
    name: 'plovista/shopify-product-list',
    clientId: `${clientId}-products`,
    innerBlocks: [],
    dependencies: { pageState: ['metaData'] },
    attributes: {
      customDataSource: recommendations(dataSourceParams),
      surface: 'plovista-related-product-scroller',
      hasPages: false,
      horizontal: true,
      gridViewListing: false,
      isInsideCartPage: isInsideCartPage === true,
      loadingLayout: 'product-scroller',
      // The first card begins where the title does.
      __plovistaFlatListProps: { contentContainerStyle: { paddingEnd: 12 } },
      ___excludeParsing: ['customDataSource'],
    },
  };
  const card = {
    ...attributes,
    accessButton: showViewMoreButton ? ctaText : '',
    childContainerStyle: { paddingBottom: 12 },
  };
  return (
    <BlockCard clientId={clientId} onAction={onAction} attributes={card}>
      {BlocksView && (
        <BlocksView
          inAppPage={{ blocks: [list] }}
          currentAction={currentAction}
          handleScroll={handleScroll}
          onAction={onAction}
        />
      )}
    </BlockCard>
  );
}
