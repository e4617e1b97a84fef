/*
 * Connects the app with a review service by a rating badge, a bar on the product page, and one
 * page each for reading and for writing reviews. A press on the bar dispatches an action with the
 * product's id. The action table turns that id into page data, and the page records take their
 * script or address from that data through placeholders. The shop setting reaches the list through
 * the script and the form through its address.
 */
import { addFilter } from '@plovista/core/hooks/bus';
import { addBlocksToPage } from '@plovista/core/pages/insertBlocks';
import { getExtensionConfig } from '@plovista/core/plugins/extensionSettings';
import type { ActionTable, InAppPageRecord, PluginRecord } from '@plovista/core/types';
import { serviceUrl } from '@plovista/platform/endpoints';
import { numericId } from '@plovista/shopify/data/format/shopifyId';
import { reviewBar, reviewPage, reviewPageOpener } from '../reviewParts';
import { CmRatingBadge } from './CmRatingBadge';
import { reviewScript } from './reviewScript';

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'cm-commerce': {
      shop?: string;
    };
  }
}

/**
 * Also goes into the template of the form's address, so it has to equal the key under which the
 * settings are declared.
 */
const id = 'cm-commerce';

declare module '@plovista/core/hooks/points' {
  interface Actions {
    OPEN_CM_REVIEWS: { productId: string };
    OPEN_CM_ADD_REVIEW: { productId: string };
  }
}

/**
 * The script replaces only the body, so this style stays in force and hides the heading and page
 * numbers in the HTML that the service sends.
 */
const emptyPage = `<meta name="viewport" content="width=device-width, initial-scale=1.0">
<style>.rf-productreviews-container-header, .rf-pagination-pages { display: none }</style>`;

/** Pages may open them, whether or not the configuration names the plug-in. */
export const cmCommercePages: Record<string, InAppPageRecord> = {
  CmCommerceReviewsList: reviewPage({
    source: { html: emptyPage },
    injectedJavaScript: '{{blockData.injectedJavaScript}}',
    // The service writes what comes to stand in it.
    untrusted: true,
  }),
  CmCommerceAddReview: reviewPage({
    source: {
      uri: `${serviceUrl('reviews')}/product/review/widget/{{plugins['${id}'].settings.shop}}/{{encodeURIComponent(blockData.product_id)}}`,
      data: '{{blockData.product_id}}',
    },
  }),
};

/**
 * The keys returned here are the names that the page records read from blockData. A key renamed on
 * one side alone no longer reaches the page.
 */
export const cmCommerceActions: ActionTable = {
  OPEN_CM_REVIEWS: reviewPageOpener('CmCommerceReviewsList', (productId) => ({
    injectedJavaScript: reviewScript(getExtensionConfig(id, 'shop', ''), numericId(productId)),
  })),
  OPEN_CM_ADD_REVIEW: reviewPageOpener('CmCommerceAddReview', (productId) => ({
    product_id: numericId(productId),
  })),
};

const bar = {
  ...reviewBar('cm-commerce-reviews', {
    plovistaAction: { action: 'OPEN_CM_REVIEWS', productId: '{{blockItem.node.id}}' },
    buttonTitle: 'Add Review',
    buttonAction: { action: 'OPEN_CM_ADD_REVIEW', productId: '{{blockItem.node.id}}' },
  }),
  dependencies: { pageState: ['filter'] },
};

/** Ratings and reviews by Campaign Monitor's widget for shops. */
export const cmCommerce: PluginRecord<typeof id> = {
  id,
  name: 'Cm Commerce',
  activate() {
    // The callbacks ignore what they are given, so the badge takes the place of a component that
    // an earlier callback chose.
    addFilter('plovista-product-grid-reviews', 'cm-commerce-reviews', () => CmRatingBadge);
    addFilter('plovista-product-data-reviews', 'cm-commerce-reviews', () => CmRatingBadge);
    const place = { before: 'widget-description', at: -1 };
    addBlocksToPage('productDetail', [bar], place, { namespace: 'bold-sub' });
  },
};
