import type { BlockRecord, InAppPageRecord, UnknownRecord } from '@plovista/core/types';
import { Platform } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';

export const block = (name: string, attributes: UnknownRecord = {}, clientId?: string): BlockRecord => ({
  name,
  ...(clientId && { clientId }),
  attributes,
});

/** The blocks of a page. The bar with the shop's offers hides while the page is open. */
export const below = (...blocks: BlockRecord[]): BlockRecord[] => [
  block('plovista/top-bar-handler', { isVisible: false }),
  ...blocks,
];

export const bottomTab = (): BlockRecord => block('plovista/bottom-tab');

export const white = () => ({
  rootContainerStyle: { flex: 1, backgroundColor: HvnStyleTokens.color.white },
  contentContainerStyle: { flex: 1 },
});

/** How many things the shopper has saved, and how many pieces are in the bag. */
export const wishListCount = '<% try{echo(appStorageState.saved_items_count)}catch(e){echo(0)}%>';
export const cartCount = '{{getCartTotalItemsCount(appStorageState.checkout)}}';

const bar = (attributes: UnknownRecord): BlockRecord =>
  block('halvorn/sticky-header', { wishListCount, hideHeaderOnScroll: true, ...attributes });

/** The theme's own bar, which most pages have in place of the app's header. */
export const stickyHeader = (attributes?: UnknownRecord): BlockRecord =>
  bar({ insideSafeAreaView: true, showPincode: false, ...attributes });

/** The one over something that is sold, with the way to the bag. */
export const productHeader = (attributes?: UnknownRecord): BlockRecord =>
  bar({ isPDP: true, cartCount, ...attributes });

/** Asks on an iPhone where the nearest store should be. */
export const pincode = (): BlockRecord => block('halvorn/pincode', { __display: Platform.OS === 'ios' });

/** What is bought on a page, for the blocks that put it into the bag. */
export const purchase = () => ({
  productId: '{{blockItem.node.id}}',
  variantId: '{{pageState.variant.node.id}}',
  title: '{{blockItem.node.title}}',
  salePrice:
    '{{currencyHelper(pageState.variant.node.price.amount, blockItem.node.priceRange.maxVariantPrice.currencyCode)}}',
  featureImage: '{{pageState.variant.node.image.src}}',
  plovistaAction: { action: 'OPEN_INAPP_PAGE', pageId: 'cartPageCheckout' },
});

/** The line that is edited when the page was opened from the bag. */
export const cartProduct = '{{currentAction.params.extraParams.cartProduct}}';

/** A page without the app's header, between the theme's bar and its tabs. */
export const framed = (
  title: string | undefined,
  blocks: BlockRecord[],
  { attributes, ...rest }: InAppPageRecord = {},
): InAppPageRecord => ({
  title,
  attributes: { headerShown: false, renderType: 'normal', ...attributes },
  blocks: below(...blocks),
  stickyHeader: { blocks: [stickyHeader()] },
  stickyFooter: { blocks: [bottomTab()] },
  ...rest,
});

/** Shows one of the shop's "not found" pages, which have no way back of their own, in a page's place. */
export const missing = (pageId: string): InAppPageRecord =>
  framed(undefined, [block('plovista/in-app-page', { pageId })]);
