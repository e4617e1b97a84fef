/*
 * Shows review blocks with data written in place, through a data source of kind 'variables' that
 * carries either one record or a list. Summaries work out their own totals and shares from bare
 * counts, while the strips take their figures as text. The samples run from no ratings at all to
 * five-figure counts, and from a full review to one with an empty reviewer.
 */
import type { UnknownRecord } from '@plovista/core/types';
import { block, screen, shopBlock, space } from '../../build';
import type { Page } from '../../page';

/** What a block shows that others get from a service. */
const shows = (params: unknown) => ({
  source: 'variables',
  repeatable: 'Yes',
  // Evaluated, a list would be a record.
  attributes: { params, ___excludeParsing: ['params'] },
});

/**
 * Counts are given from five stars down to one. The average is passed separately and is not
 * calculated from them.
 */
const summary = (average: string, ...counts: number[]) => {
  // The starting 0 matters: `summary('0.00')` has no counts, and `reduce` on an empty list would
  // throw without it.
  const total = counts.reduce((sum, count) => sum + count, 0);
  // With 10240, 2048, 96, 7 and 512 the total is 12903 and the shares round to 79, 16, 1, 0 and 4.
  // `total &&` yields 0 where all counts are zero, instead of the NaN of 0 / 0.
  return shopBlock('review-summery', {
    viewSingle: true,
    dataSource: shows({
      average_rating: average,
      total_reviews: String(total),
      ratings: counts.map((frequency, index) => ({
        rating: 5 - index,
        frequency,
        percentage: total && Math.round((frequency / total) * 100),
      })),
    }),
  });
};

/**
 * A title among the attributes replaces 'Reviews', as one sample does; `strip({})` shows the block
 * with nothing but that default.
 */
const strip = (attributes: UnknownRecord) => block('ShopifyReview', { title: 'Reviews', ...attributes });

/** Ratings from none to many, reviews with all and with nothing, and the form that stands in a sheet. */
export const reviews: Page = ({ picture }) => ({
  title: 'Reviews',
  attributes: screen,
  blocks: [
    summary('0.00'),
    space(12),
    summary('4.33', 10240, 2048, 96, 7, 512),
    space(12),
    shopBlock('review-item', {
      dataSource: shows([
        {
          rating: 4.5,
          verified: 'buyer',
          title: 'Worn at two weddings, one of them my own, and at every meeting since that mattered to me',
          body: 'It fits.',
          reviewer: { name: 'Venkatanarasimharajuvaripeta Subramaniam-Krishnamurthy' },
          created_at: '2021-03-04T10:00:00Z',
          pictures: [picture('jacket'), picture('cloth'), picture('suit'), picture('tie')].map(({ url }) => ({
            urls: { small: url },
          })),
        },
        { rating: 1, verified: 'nothing', reviewer: {} },
      ]),
    }),
    space(12),
    strip({ average_rating: '3.5', count: '12' }),
    strip({ average_rating: '3.4', count: '1', buttonTitle: 'Add Review' }),
    strip({
      average_rating: '2.4',
      title: 'What others say of it',
      count: '10240',
      buttonTitle: 'Add Review',
    }),
    strip({}),
    space(12),
    block('shopify-add-review', {}),
  ],
});
