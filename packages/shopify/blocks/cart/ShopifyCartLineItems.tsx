import type { BlockViewProps } from '@plovista/app/types';
import { KeptRoom } from '@plovista/app/ui/KeptRoom';
import type { BlockRecord } from '@plovista/core/types';
import { TextNotice } from '@plovista/ui/content/TextNotice';
import { useCart } from '../../data/cart/shown/useCart';

const lineBlock: BlockRecord = {
  name: 'shopify/cart-line-item',
  attributes: { __experimentalDisableListItemParser: true },
};

/** The lines of the page's cart, each drawn by the block that the theme has for it, and what is wrong with all of them. */
export function ShopifyCartLineItems({ BlockItem, BlocksView, onAction }: BlockViewProps) {
  const { lines, cartErrorMessages } = useCart();
  return (
    <>
      {lines.map((line, index) => (
        <BlockItem
          key={line.id}
          clientId={`cart-line-items-item-${index}`}
          block={lineBlock}
          blocksViewItemIndex={index}
          blockData={line}
          BlocksView={BlocksView}
          onAction={onAction}
        />
      ))}
      <KeptRoom>
        {cartErrorMessages.map(({ messageId, errorMessage }) => (
          <TextNotice key={`${messageId} ${errorMessage}`} attributes={{ message: errorMessage }} />
        ))}
      </KeptRoom>
    </>
  );
}
