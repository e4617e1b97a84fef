import type { BlockRecord } from '@plovista/core/types';
import pickBy from 'lodash/pickBy';
import type { ProductQuery } from '../../hooks/lists/productRequest';
import type { ProductListProps } from './productListProps';

export const readQuery = ({
  collectionQuery,
  search,
  productIds,
  productRecommendationId,
}: ProductListProps): ProductQuery =>
  pickBy({
    collectionId: collectionQuery?.id,
    collectionHandle: collectionQuery?.handle,
    searchQuery: search?.query,
    productIds,
    productRecommendationId,
  });

/** Tells one list from another. */
export const nameQuery = (query: ProductQuery): string | undefined =>
  query.collectionId ||
  query.collectionHandle ||
  query.searchQuery ||
  query.productRecommendationId ||
  query.productIds?.[0];

/** The block that draws each product of the list. */
export function cardBlock(props: ProductListProps): BlockRecord {
  const { horizontal = false, useFlatlist = false, blockAttributes = {} } = props;
  const isPlainGrid = useFlatlist && !horizontal;
  const name = blockAttributes.customProductGridItemName || props.customProductGridBlock;
  return {
    name: String(name || 'plovista/product-grid-item'),
    attributes: {
      // Hundreds of cards are drawn with these attributes, which hold nothing to evaluate.
      __experimentalDisableListItemParser: true,
      gridViewListing: !horizontal,
      horizontal,
      surface: props.surface,
      referrer: props.referrer,
      hasPages: !props.disablePagination,
      // The recycling list gives each card a place of its own, which the card fills.
      flashListComponent: !useFlatlist,
      dynamicColumn: !horizontal && !useFlatlist,
      productRecommendationId: props.productRecommendationId,
      productIds: props.productIds,
      limit: props.limit,
      itemDisabled: props.itemsDisabled,
      numColumns: props.numColumns || (blockAttributes.layout === 'grid' || isPlainGrid ? 2 : undefined),
      ...blockAttributes,
    },
  };
}
