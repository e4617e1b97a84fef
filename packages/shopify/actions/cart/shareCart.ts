import type { ActionHandler } from '@plovista/core/types';
import { goodsOf } from '../../data/cart/hasGoods';
import { getCheckout } from '../../data/cart/stored/storedCart';
import { shopifyIdHelper } from '../../data/format/shopifyId';
import { getStoreDomain } from './storeDomain';

interface Line {
  node: { quantity: number; variant: { id?: string } };
}

/** The address of a bag like this one on the shop's web site; nothing for an empty one. */
function generateCartPermalink({ lines }: { lines?: Line[] | null }): string | undefined {
  const domain = getStoreDomain();
  if (!lines?.length || !domain) return undefined;
  const items = lines.map(({ node }) => `${shopifyIdHelper(node.variant.id, true)}:${node.quantity}`);
  return `${domain}/cart/${items.join(',')}?storefront=true`;
}

export const shareCart: ActionHandler<'SHARE_CART'> = async ({ params = {} }, { handleAction }) => {
  const { message = '' } = params;
  const lines = goodsOf(getCheckout() ?? {}).lineItems?.edges ?? [];
  if (lines.length === 0) return { status: 'fail', message: 'Cart is empty' };
  const permalink = generateCartPermalink({ lines });
  if (!permalink) return undefined;
  await handleAction({ action: 'SHARE_ITEM', params: { message, url: permalink } });
  return { status: 'success', permalink };
};
