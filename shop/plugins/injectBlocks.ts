/*
 * Builds the settings for blocks that are injected into pages. The helper turns positional
 * arguments into the named fields of one entry, and the exported object collects those entries
 * next to a switch of its own. The satisfies clause checks the whole object against the
 * extension's type while compiling.
 */
import type { ExtensionSettings } from '@plovista/core/plugins/extensionSettings';

/**
 * An entry that leaves this argument out gets 'blocks'. 'Collection Image categories' is the one
 * that asks for 'sticky_header'.
 */
type Place = 'blocks' | 'sticky_header';

/** Puts a set of reusable blocks into a page. */
export const injection = (
  title: string,
  enable: boolean,
  pageId: string,
  block_position: string,
  reusable_block_id: string,
  where_to_place_block: Place = 'blocks',
) => ({ title, enable, pageId, block_position, reusable_block_id, where_to_place_block });

/** Reusable block sets that go into pages, each at its position. */
export const injectBlocks = {
  block_list: [
    injection('Cart discount banner', true, 'cartPageCheckout', '1', 'cart-discount-banner1'),
    injection(
      'Collection Image categories',
      false,
      'productList',
      '1',
      'collection-categories-images',
      'sticky_header',
    ),
    injection('PDP Marqueue', true, 'productDetail', '10', 'pdp-marqueue'),
    injection('PDP Celebrity Banner ', false, 'productDetail', '9', 'celebrity-banner'),
    injection(
      "Gentleman's Cut Shop The Collection",
      true,
      'TheGentleManCut',
      '3',
      'gentleman-shop-the-collection',
    ),
    injection("Gentleman's Cut", true, 'TheGentleManCut', '2', 'gentlemans-cut'),
  ],
  enable_inject: true,
} satisfies ExtensionSettings['plovista-inject-blocks'];
