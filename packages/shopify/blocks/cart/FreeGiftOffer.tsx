import type { BlockViewProps } from '@plovista/app/types';
import { useExtensionAsBoolean } from '@plovista/core/plugins/extensionSettings';
import type { BlockRecord } from '@plovista/core/types';

const notice: BlockRecord = { name: 'shopify/cart-free-gift-notice', attributes: {} };

/** Tells of the next free gift, unless the shop keeps that to itself. */
export function FreeGiftOffer({ BlockItemRender, blockData, onAction }: BlockViewProps) {
  const isHidden = useExtensionAsBoolean('plovista-free-gift', 'hide_free_gift_cart_message');
  if (isHidden) return null;
  return <BlockItemRender block={notice} blockData={blockData} onAction={onAction} />;
}
