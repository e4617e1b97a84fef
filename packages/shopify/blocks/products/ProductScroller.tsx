import type { BlockViewProps } from '@plovista/app/types';
import type { UnknownRecord } from '@plovista/core/types';
import { useIsRightToLeft } from '@plovista/platform/textDirection';
import { BlockCard, type BlockCardAttributes } from '@plovista/ui/rows/BlockCard';
import { ProductList } from './ProductList';
import type { ProductListProps } from './productListProps';

export interface ScrollerAttributes extends BlockCardAttributes {
  /** The text of the button that leads to all products, and whether there is one. */
  ctaText?: string;
  showViewMoreButton?: unknown;
  backgroundColor?: string;
  isInsideCartPage?: unknown;
}

interface ProductScrollerProps extends ProductListProps {
  block: BlockViewProps<ScrollerAttributes>;
  backgroundColor?: string;
  /** What the cards show unless the block says otherwise. */
  cardDefaults?: UnknownRecord;
  hasCard?: boolean;
}

/** Begins at the first product, also where the strip runs from right to left. */
const keepsFirst = { minIndexForVisible: 0 };

/** A strip of products, or two columns of them, under a title. */
export function ProductScroller({
  block,
  backgroundColor,
  cardDefaults,
  hasCard = true,
  ...list
}: ProductScrollerProps) {
  const { attributes, clientId, onAction, BlockItemRender } = block;
  const isRightToLeft = useIsRightToLeft();
  const products = (
    <ProductList
      {...list}
      useFlatlist
      onAction={onAction}
      BlockItemRender={BlockItemRender}
      flashListProps={{
        style: { backgroundColor },
        showsHorizontalScrollIndicator: false,
        maintainVisibleContentPosition: isRightToLeft ? keepsFirst : undefined,
      }}
      blockAttributes={{
        productType: '{{blockItem.node.variants.edges.length > 1 ? "variable" : "normal"}}',
        wishList: true,
        isInsideCartPage: Boolean(attributes.isInsideCartPage),
        __plovistaStylesClassName: 'productGridWidgetCustomStyles',
        ...cardDefaults,
        ...attributes,
      }}
    />
  );
  if (!hasCard) return products;
  const accessButton = attributes.showViewMoreButton ? attributes.ctaText : '';
  return (
    <BlockCard clientId={clientId} onAction={onAction} attributes={{ ...attributes, accessButton }}>
      {products}
    </BlockCard>
  );
}
