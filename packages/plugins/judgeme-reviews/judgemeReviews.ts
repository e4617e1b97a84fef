import { toInteger } from '@plovista/core/appSettings/readers';
import { getProjectId } from '@plovista/core/config/project';
import { dataSourceHandler } from '@plovista/core/dataSources/runDataSource';
import { valueAt } from '@plovista/core/dataSources/values';
import { addFilter } from '@plovista/core/hooks/bus';
import { addBlocksToPage } from '@plovista/core/pages/insertBlocks';
import { getExtensionSettings } from '@plovista/core/plugins/extensionSettings';
import { actions } from '@plovista/core/registries/actions';
import type { ActionHandler, BlockRecord, PluginRecord } from '@plovista/core/types';
import { serviceUrl } from '@plovista/platform/endpoints';
import type { ProductRecord } from '@plovista/shopify/data/catalogue/productRecord';
import { metafield } from '@plovista/shopify/data/fields/common';
import { addFieldsToProduct } from '@plovista/shopify/data/fields/extraFields';
import { numericId } from '@plovista/shopify/data/format/shopifyId';
import { reviewBar, templateUrl } from '../reviewParts';

const id = 'judgeme-reviews';

interface JudgemeSettings {
  /** The store's own domain. */
  shop?: string;
  public_token?: string;
  /** Reviews are written on the service's page, not on the app's own. */
  add_review_page_in_webview?: unknown;
  force_inject_judgeme_reviews_button_in_pdp?: unknown;
  judgeme_reviews_button_in_pdp_block_index?: unknown;
  /** "1" shows the reviews themselves in place of a line that leads to them. */
  show_judgeme_review_native?: unknown;
}

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'judgeme-reviews': JudgemeSettings;
  }
}

interface RatedProduct extends Partial<ProductRecord> {
  /** JSON with the rating as its `value`. */
  judgeme_reviews_rating?: { value?: string } | null;
  judgeme_reviews_count?: { value?: string } | null;
}

function judgemeReviewHelper(rating: RatedProduct['judgeme_reviews_rating']): unknown {
  try {
    return JSON.parse(rating?.value ?? '').value;
  } catch {
    return '0';
  }
}

function readRatings(): void {
  addFilter('parse-helper-functions', 'add-judgeme-helper', (names) => ({ ...names, judgemeReviewHelper }));
  addFieldsToProduct({
    fields: {
      judgeme_reviews_count: metafield('reviews', 'rating_count'),
      judgeme_reviews_rating: metafield('reviews', 'rating'),
      tags: true,
    },
  });
  addFilter('product-review-data', 'judgeme-review-data', (figures, { product }) => {
    const { judgeme_reviews_rating, judgeme_reviews_count }: RatedProduct = product?.node ?? {};
    return {
      average_rating: judgemeReviewHelper(judgeme_reviews_rating) || figures.average_rating,
      reviews_count: judgeme_reviews_count?.value ?? figures.reviews_count,
    };
  });
}

const reviews: BlockRecord[] = [
  { name: 'shopify/review-summery-wrapper', clientId: id, attributes: {} },
  { name: 'shopify/shopify-review-list-preview', clientId: 'judgeme-newest-reviews', attributes: {} },
];

const settings = `plugins['${id}'].settings`;

const wayToReviews = reviewBar(id, {
  count: "{{blockItem.node.judgeme_reviews_count ? (blockItem.node.judgeme_reviews_count.value) : '0' }}",
  plovistaAction: {
    action: 'OPEN_WEBVIEW',
    params: {
      title: 'Reviews',
      url: templateUrl(`${serviceUrl('pages')}/shopify/judge-me/review-detail`, {
        shop: `${settings}.shop`,
        public_token: `${settings}.public_token`,
        product_id: 'shopifyIdHelper(blockItem.node.id, true)',
        product_title: '"People"',
      }),
    },
    productId: '{{blockItem.node.id}}',
  },
  __display: `{{checkIfTrueFalse(${settings}.force_inject_judgeme_reviews_button_in_pdp)}}`,
});

const openAddReview: ActionHandler<'OPEN_ADD_REVIEW'> = ({ params }, { handleAction }) => {
  const { shop = '', public_token = '' }: JudgemeSettings = getExtensionSettings(id) ?? {};
  const query = new URLSearchParams({
    shop,
    public_token,
    product_id: numericId(valueAt(params, 'pageData.productId')),
    plovista_project_id: getProjectId(),
    shopify_storefront_access_token: String(
      dataSourceHandler({ sourceId: 'shopify' })?.config?.accessToken ?? '',
    ),
    product_title: '',
  });
  const url = `${serviceUrl('pages')}/shopify/judge-me/add-review?${query}`;
  return handleAction({ action: 'OPEN_IN_WEB_VIEW', params: { title: 'Add Review', url } });
};

/** Ratings and reviews by Judge.me. */
export const judgemeReviews: PluginRecord<typeof id> = {
  id,
  name: 'Judgeme Reviews',
  activate(entry) {
    const given = entry?.settings ?? {};
    readRatings();
    if (given.add_review_page_in_webview) actions.registerAction('OPEN_ADD_REVIEW', openAddReview);

    const index = given.judgeme_reviews_button_in_pdp_block_index;
    if (!given.force_inject_judgeme_reviews_button_in_pdp || !index) return;
    const blocks = given.show_judgeme_review_native === '1' ? reviews : [wayToReviews];
    addBlocksToPage('productDetail', blocks, { at: toInteger(index) || 0 }, { namespace: 'bold-sub' });
  },
};
