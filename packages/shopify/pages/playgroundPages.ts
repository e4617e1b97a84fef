import type { InAppPageRecord } from '@plovista/core/types';
import { fillScreen } from './fillScreen';

/** To try things out on. Nothing in the app leads here. */
export const playgroundPages: Record<string, InAppPageRecord> = {
  Playground: {
    title: 'Checkout',
    attributes: { renderType: 'normal', ...fillScreen() },
    blocks: [
      {
        name: 'plovista/actionbar',
        attributes: {
          title: 'Playground',
          plovistaAction: { action: 'OPEN_INAPP_PAGE', pageId: 'Playground' },
        },
      },
      { name: 'plovista/sal-play', attributes: {} },
    ],
  },

  FormsPlayground: {
    attributes: { style: {}, showLoadingTillData: true },
    blocks: [
      {
        name: 'plovista/layout',
        attributes: {},
        // A plug-in may bring its view.
        innerBlocks: [{ name: 'plovista/dynamic-form', attributes: { content: 'custom fields' } }],
      },
      { name: 'plovista/product-counter', attributes: { counter: true } },
    ],
    fixedFooter: { name: 'plovista/button', attributes: { content: 'Add to Cart' } },
  },

  SkeletonPlaceholder: {
    title: 'Checkout',
    attributes: { renderType: 'normal', ...fillScreen() },
    blocks: [{ name: 'plovista/skeleton-placeholder', attributes: {} }],
  },
};
