/*
 * Turns three kinds of product strip into one `ProductScroller`. Each view settles where its
 * products come from: the id of a collection, a product to find others for, or a list of ids. It
 * passes that on with the layout and with a surface and referrer of its own. The block goes along
 * too, and two of the views first give its attributes a container style with the background
 * colour.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { useExtensionConfig } from '@plovista/core/plugins/extensionSettings';
import { toList } from '@plovista/core/template/toList';
import { readProduct } from '../../data/catalogue/productRecord';
import type { ShopifyCart } from '../../data/client/documents/types';
import { ProductScroller, type ScrollerAttributes } from './ProductScroller';

/**
 * Used where a page sets no background. The related strip does without it and passes on whatever
 * it was given.
 */
const white = '#FFFFFF';

interface CollectionScrollerAttributes extends ScrollerAttributes {
  /** The request of the products, as the editor of the pages writes it. */
  source?: { params?: { id?: string } };
  /**
   * Counts only when `source` gives no id; an empty one is passed over as well.
   */
  config?: { collectionId?: string };
  /**
   * A text such as "4" becomes 4. Missing, zero or no number at all, as with "many", it gives 10.
   */
  numberOfProducts?: number | string;
  /** "grid" stands for two columns. */
  layout?: string;
  /**
   * Unless this is set, paging is off and the strip ends with its first load.
   */
  loadAllProducts?: unknown;
}

/** The products of a collection. */
export function ShopifyProductScroller(block: BlockViewProps<CollectionScrollerAttributes>) {
  const { source, config, numberOfProducts, layout, loadAllProducts, title } = block.attributes;
  const { backgroundColor = white } = block.attributes;
  const limitsLines = useExtensionConfig('shopify', 'control_number_of_lines_in_product_list') === true;
  const lines = useExtensionConfig('shopify', 'number_of_lines_in_product_list', '');
  const isGrid = layout === 'grid';
  // The page's attributes are spread after `wholeContainerStyle`, so a style that the page brings
  // replaces the one made here.
  return (
    <ProductScroller
      block={{ ...block, attributes: { wholeContainerStyle: { backgroundColor }, ...block.attributes } }}
      backgroundColor={backgroundColor}
      collectionQuery={{ id: source?.params?.id || config?.collectionId }}
      limit={Number(numberOfProducts) || 10}
      horizontal={!isGrid}
      disablePagination={!loadAllProducts}
      loadingLayout={isGrid ? 'product-grid' : 'product-scroller'}
      surface="product-scroller"
      referrer={{ name: 'plovista-shopify-product-scroller', type: 'product-scroller', title }}
      cardDefaults={{ titleNumberOfLines: limitsLines ? lines : '' }}
    />
  );
}

interface RelatedScrollerAttributes extends ScrollerAttributes {
  productId?: string;
  config?: { productId?: string };
  /**
   * Anything truthy gives a grid in place of the sideways strip, and the matching loading layout.
   */
  gridViewListing?: unknown;
  hideTitleBlock?: unknown;
}

/** What goes with the page's product; in the bag, with its first line. */
export function ShopifyRelatedProductScroller(block: BlockViewProps<RelatedScrollerAttributes>) {
  const { productId, config, gridViewListing, hideTitleBlock, backgroundColor, blockItem } = block.attributes;
  const product = readProduct(block.blockData)?.node;
  // The bag is looked for in the `blockItem` attribute. If it is missing or has no lines, `line`
  // is undefined and the chain of ids below ends without one.
  const [line] = (blockItem as ShopifyCart | null | undefined)?.lines?.nodes ?? [];
  // The first id that is not empty wins: the attribute, the config, the product of the page, then
  // the first line of the bag. With `productId` "named" on the page of "shown", the strip is about
  // "named".
  return (
    <ProductScroller
      block={block}
      backgroundColor={backgroundColor}
      hasCard={!hideTitleBlock}
      productRecommendationId={productId || config?.productId || product?.id || line?.merchandise.product.id}
      horizontal={!gridViewListing}
      disablePagination
      loadingLayout={gridViewListing ? 'product-grid' : 'product-scroller'}
      surface="plovista-related-product-scroller"
      referrer={{
        name: 'plovista-related-product-scroller',
        type: 'product-scroller',
        title: `${product?.title ?? ''}'s Related Products`,
      }}
    />
  );
}

interface CustomScrollerAttributes extends ScrollerAttributes {
  /**
   * Goes through `toList` before use, so the scroller receives a list even when the attribute is
   * missing.
   */
  ids?: string[];
}

/** Products that the shop has picked one by one. */
export function ShopifyCustomProductScroller(block: BlockViewProps<CustomScrollerAttributes>) {
  const { ids, title, backgroundColor = white } = block.attributes;
  return (
    <ProductScroller
      block={{ ...block, attributes: { wholeContainerStyle: { backgroundColor }, ...block.attributes } }}
      backgroundColor={backgroundColor}
      productIds={toList(ids)}
      limit={10}
      horizontal
      disablePagination
      loadingLayout="product-scroller"
      surface="plovista-custom-product-scroller"
      referrer={{ name: 'plovista-custom-product-scroller', type: 'product-scroller', title }}
    />
  );
}
