import type { BlockViewProps } from '@plovista/app/types';
import { isOn } from '@plovista/core/switches';
import { BlockCard, type BlockCardAttributes } from '@plovista/ui/rows/BlockCard';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { type CollectionAttributes, CollectionProductsBlock, collectionIn } from './CollectionProductsBlock';

interface ShopifyProductScrollerAttributes extends BlockCardAttributes, CollectionAttributes {
  /** The text of the button that leads to all products, and whether there is one. */
  ctaText?: string;
  showViewMoreButton?: boolean;
}

/** Products of a collection in a section of the theme kit. */
export function ShopifyProductScroller(props: BlockViewProps<ShopifyProductScrollerAttributes>) {
  const { attributes, clientId, onAction } = props;
  const { title, ctaText, showViewMoreButton } = attributes;
  const card = {
    ...attributes,
    accessButton: (isOn(showViewMoreButton) && ctaText) || '',
    accessButtonColor: HvnStyleTokens.color.primary,
    accessButtonStyle: { paddingHorizontal: 0 },
    childContainerStyle: { paddingBottom: 12 },
  };
  return (
    <BlockCard clientId={clientId} onAction={onAction} attributes={card}>
      <CollectionProductsBlock
        {...props}
        collectionId={collectionIn(attributes)}
        title={title}
        name="hvn-custom-shopify-product-scroller"
      />
    </BlockCard>
  );
}
