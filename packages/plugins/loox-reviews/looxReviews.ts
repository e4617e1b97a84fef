/*
 * Connects products to Loox through two pages, two actions that open them, and two metafields.
 * Activation registers the actions and has the metafields read with each product. The templates
 * for the rating and the review bar then find those values on the product's node, and pressing the
 * bar sends the node's id to the action that opens the list. The pages take the shop and the Loox
 * id from the plug-in's settings when their templates are evaluated.
 */
import { addBlocksToPage } from '@plovista/core/pages/insertBlocks';
import { actions } from '@plovista/core/registries/actions';
import type { InAppPageRecord, PluginRecord } from '@plovista/core/types';
import { serviceUrl } from '@plovista/platform/endpoints';
import { metafield } from '@plovista/shopify/data/fields/common';
import { addFieldsToProduct } from '@plovista/shopify/data/fields/extraFields';
import { numericId } from '@plovista/shopify/data/format/shopifyId';
import { rateBlocks, reviewBar, reviewPage, reviewPageOpener, templateUrl } from '../reviewParts';

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'loox-reviews': {
      shop?: string;
      loox_id?: string;
    };
  }
}

/**
 * Source text for templates, not the settings themselves. The brackets are needed because a hyphen
 * after a dot would be read as a minus.
 */
const settings = "plugins['loox-reviews'].settings";

declare module '@plovista/core/hooks/points' {
  // Both actions take the product's id as it stands on the node; what each page receives is worked
  // out where the actions are registered.
  interface Actions {
    OPEN_LOOX_REVIEWS: { productId: string };
    OPEN_LOOX_ADD_REVIEW: { productId: string };
  }
}

/**
 * `product_id` differs between the two pages. The list gets the id as the action had it and
 * converts it in its template, whereas the form gets one that has already been through
 * `numericId`. Changing the conversion in one place means changing its partner too.
 */
const looxPages: Record<string, InAppPageRecord> = {
  LooxReviewsList: reviewPage({
    source: {
      uri: templateUrl(`${serviceUrl('pages')}/shopify/loox/reviewList`, {
        shop: `${settings}.shop`,
        product_id: 'shopifyIdHelper(blockData.product_id, true)',
      }),
    },
  }),
  LooxAddReview: reviewPage({
    source: {
      uri: `${serviceUrl('loox')}/widget/{{${settings}.loox_id}}/write/{{encodeURIComponent(blockData.product_id)}}?frame_id=looxDialog`,
      data: '{{blockData.product_id}}',
    },
  }),
};

/**
 * A product without the metafield has null there, so the template falls back to '0' rather than
 * reading `value` of nothing.
 */
const bar = reviewBar('loox-reviews', {
  count: "{{blockItem.node.loox_num_reviews ? (blockItem.node.loox_num_reviews.value) : '0' }}",
  plovistaAction: { action: 'OPEN_LOOX_REVIEWS', productId: '{{blockItem.node.id}}' },
});

/** Ratings and reviews by Loox. */
export const looxReviews: PluginRecord<'loox-reviews'> = {
  id: 'loox-reviews',
  name: 'Loox Reviews',
  activate() {
    // The keys must match the names in `Actions`, and the page names those in `looxPages`.
    actions.registerActions({
      OPEN_LOOX_REVIEWS: reviewPageOpener('LooxReviewsList', (product_id) => ({ product_id })),
      OPEN_LOOX_ADD_REVIEW: reviewPageOpener('LooxAddReview', (productId) => ({
        product_id: numericId(productId),
      })),
    });
    // The templates read these names from the node, so renaming a field here without them would
    // leave the fallbacks showing.
    addFieldsToProduct({
      fields: {
        loox_avg_rating: metafield('loox', 'avg_rating'),
        loox_num_reviews: metafield('loox', 'num_reviews'),
        tags: true,
      },
    });
    // '-1' marks a product that has no rating, which keeps it apart from a real rating of zero.
    rateBlocks(['plovista/product-data', 'plovista/product-grid-item'], {
      average_rating: "{{blockItem.node.loox_avg_rating ? (blockItem.node.loox_avg_rating.value) : '-1' }}",
    });
    const place = { after: 'slot-after-description', at: 0 };
    addBlocksToPage('productDetail', [bar], place, { namespace: 'bold-sub' });
  },
  pages: looxPages,
};
