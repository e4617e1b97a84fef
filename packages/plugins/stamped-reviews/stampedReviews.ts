import { addBlocksToPage } from '@plovista/core/pages/insertBlocks';
import { actions } from '@plovista/core/registries/actions';
import { isTrueOrOne } from '@plovista/core/switches';
import type { PluginRecord } from '@plovista/core/types';
import { serviceUrl } from '@plovista/platform/endpoints';
import { metafield } from '@plovista/shopify/data/fields/common';
import { addFieldsToProduct } from '@plovista/shopify/data/fields/extraFields';
import { numericId } from '@plovista/shopify/data/format/shopifyId';
import { rateBlocks, reviewBar, reviewPage, reviewPageOpener, templateUrl } from '../reviewParts';

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'stamped-reviews': {
      enable_block_in_pdp?: Flag;
      /** The store’s own domain. */
      shop?: string;
      public_key?: string;
    };
  }
}

const settings = "plugins['stamped-reviews'].settings";

declare module '@plovista/core/hooks/points' {
  interface Actions {
    OPEN_STAMPED_REVIEWS_LIST: { productId: string };
  }
}

const StampedReviewsPage = reviewPage({
  source: {
    uri: templateUrl(`${serviceUrl('pages')}/shopify/stamped/review-detail`, {
      product_id: 'blockData.product_id',
      apiKey: `${settings}.public_key`,
      storeUrl: `${settings}.shop`,
    }),
  },
});

const bar = reviewBar('stamped-reviews', {
  count: "{{blockItem.node.stamped_reviews_count ? (blockItem.node.stamped_reviews_count.value) : 'Add' }}",
  plovistaAction: { action: 'OPEN_STAMPED_REVIEWS_LIST', productId: '{{blockItem.node.id}}' },
});

/** Ratings and reviews by Stamped. */
export const stampedReviews: PluginRecord<'stamped-reviews'> = {
  id: 'stamped-reviews',
  name: 'Stamped-reviews',
  activate(entry) {
    actions.registerActions({
      OPEN_STAMPED_REVIEWS_LIST: reviewPageOpener('StampedReviewsPage', (productId) => ({
        product_id: numericId(productId),
      })),
    });
    if (isTrueOrOne(entry?.settings?.enable_block_in_pdp)) {
      const place = { after: 'slot-before-description', at: 0 };
      addBlocksToPage('productDetail', [bar], place, { namespace: 'bold-sub' });
    }
    addFieldsToProduct({
      fields: {
        stamped_reviews_count: metafield('stamped', 'reviews_count'),
        stamped_reviews_average: metafield('stamped', 'reviews_average'),
        tags: true,
      },
    });
    rateBlocks(['plovista/product-data', 'plovista/product-grid-item', 'plovista/product-image'], {
      average_rating:
        '{{ blockItem.node.stamped_reviews_average ? (parseFloat(blockItem.node.stamped_reviews_average.value).toFixed(1)) : "-1" }}',
      reviews_count:
        '{{blockItem.node.stamped_reviews_count ? (blockItem.node.stamped_reviews_count.value) : "-1" }}',
    });
  },
  pages: { StampedReviewsPage },
};
