import type { BlockViewProps } from '@plovista/app/types';
import { markFromOutside } from '@plovista/core/template/outside';
import type { ActionRecord } from '@plovista/core/types';
import { shopifySource } from '@plovista/shopify/data/requests/shopifySource';
import type { ViewStyle } from 'react-native';

export interface CollectionAttributes {
  /** The request of the products, as the editor of the pages writes it. */
  source?: { params?: { id?: string } };
  config?: { collectionId?: string };
}

/** The collection that a scroller is set up for. */
export const collectionIn = ({ source, config }: CollectionAttributes): string | undefined =>
  source?.params?.id || config?.collectionId;

interface CollectionProductsBlockProps
  extends Pick<BlockViewProps, 'BlocksView' | 'clientId' | 'currentAction' | 'handleScroll' | 'onAction'> {
  /** Without one the shop’s first products show. */
  collectionId?: string;
  /** What the row is called, and what reports call it. */
  title?: string;
  name: string;
  /** Where the products are asked for, if the request says it. */
  requestSurface?: string;
  /** How many products show at most. */
  limit?: number;
  /** Two columns, as long as their products, in place of one strip. */
  isGrid?: boolean;
  contentStyle?: ViewStyle;
}

const surface = 'product-scroller';

/** The first products of a collection in a strip or a grid, drawn by the shop’s own product list. */
export function CollectionProductsBlock({
  collectionId,
  title,
  name,
  requestSurface,
  limit = 10,
  isGrid = false,
  contentStyle,
  BlocksView,
  clientId,
  ...page
}: CollectionProductsBlockProps) {
  if (!BlocksView) return null;
  const params = { surface: requestSurface, collectionId, productsLimit: limit };
  const list = {
    name: 'plovista/shopify-product-list',
    clientId: `${clientId}-products`,
    innerBlocks: [],
    dependencies: { pageState: ['metaData'] },
    attributes: {
      customDataSource: shopifySource('products', 'data.data.products.edges', { attributes: { params } }),
      surface,
      // The title has been evaluated, and passes through two more blocks.
      referrer: markFromOutside({ name, type: surface, title }),
      hasPages: false,
      horizontal: !isGrid,
      gridViewListing: isGrid,
      // Each card is half as wide as the window, on tablets too.
      ...(isGrid && { numColumnsDefault: 2, columnWrapperStyle: { justifyContent: 'space-between' } }),
      loadingLayout: isGrid ? 'product-grid' : surface,
      __plovistaFlatListProps: { contentContainerStyle: contentStyle },
      ___excludeParsing: ['customDataSource'],
    },
  };
  return <BlocksView {...page} inAppPage={{ blocks: [list] }} />;
}

export interface ViewAllAttributes {
  title?: string;
  plovistaAction?: ActionRecord;
}
