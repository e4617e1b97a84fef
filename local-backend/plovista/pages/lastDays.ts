/*
 * Builds the sale page around a single product, the navy polo, which is the page's data source. A
 * countdown to the end of the month opens it, and the product's own title, a picture, a PIN check
 * and its reviews follow. Strings in double braces leave here as they are and are filled in later,
 * from the product or from the answer to `ratings`.
 */
import { shop } from '@plovista/platform/shop';
import { palette } from '../../pictures/palette';
import {
  banner,
  block,
  button,
  openCollection,
  overline,
  panel,
  paragraph,
  productData,
  screen,
  title,
} from '../build';
import type { Page } from '../page';

/**
 * A second source, for the review block alone: there `blockItem` is the review summary and no
 * longer the product. The block tests `average_rating` before formatting it, so a missing rating
 * is not turned into "NaN"; 4.666 reads "4.7".
 */
const ratings = {
  source: 'shopify',
  repeatable: 'Yes',
  repeatItem: 'DataSource',
  attributes: {
    methodName: 'getReviewSummary',
    params: { productId: '{{blockData.node.id}}' },
    mapping: { items: 'data.data.judgemeReviewCount' },
  },
};

/**
 * Both review actions, adding one and listing them, share these parameters.
 */
const product = { pageData: { productId: '{{pageState.blockData.node.id}}' } };

/**
 * Worked out each time the page is built, so the sale moves on to the next month by itself.
 */
function endOfMonth(): string {
  // Read once, so that year and month belong to the same moment.
  const now = new Date();
  // With no day given, `Date` takes the first, at midnight in the server's time zone. Months count
  // from 0 and overflow into the next year: in December, 11 + 1 gives the first of January.
  return new Date(now.getFullYear(), now.getMonth() + 1).toISOString();
}

/** What is left of the sale, and whether one of its pieces still comes in time. */
export const lastDays: Page = ({ picture }) => {
  // Kept in a variable because the countdown needs both its address and its `meta`.
  const shelf = picture('cloth', { weave: 'herringbone', tone: 'navy', width: 1200, height: 480 });
  // The handle `navy-pique-polo` is written twice, in `dataSource` and in the button's parameters.
  // Change both together, or the button opens another product than the one whose title is shown.
  return {
    title: 'Before the sale ends',
    attributes: { ...screen, backgroundColor: palette.paper },
    dataSource: productData('navy-pique-polo'),
    blocks: [
      block('count-down-timer', {
        date: endOfMonth(),
        title: 'The sale ends in',
        titleColor: palette.paper,
        bgColor: palette.paper,
        textColor: palette.ink,
        featureImg: { url: shelf.url, ...shelf.meta },
        plovistaAction: openCollection(shop.catalogue.sale, 'Sale'),
      }),
      panel(
        { paddingTop: 28, paddingBottom: 12 },
        overline('WORTH THE HURRY'),
        title('{{blockItem.node.title}}'),
        paragraph('The one that most of us in the workroom wear.'),
        button('Look at it', { action: 'OPEN_PRODUCT', params: { productHandle: 'navy-pique-polo' } }),
      ),
      banner(picture('polo', { tone: 'navy', width: 1200, height: 1000 }), 'A polo'),
      block('pin-check', { accessButtonColor: palette.clay }),
      block('ShopifyReview', {
        dataSource: ratings,
        viewSingle: true,
        title: 'Reviews',
        average_rating: '{{blockItem.average_rating && Number(blockItem.average_rating).toFixed(1)}}',
        count: '{{blockItem.total_reviews}}',
        buttonTitle: 'Add Review',
        buttonAction: { action: 'OPEN_ADD_REVIEW', params: product },
        plovistaAction: { action: 'OPEN_REVIEWS_LIST', params: product },
      }),
    ],
  };
};
