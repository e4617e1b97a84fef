/*
 * Sends sizes and product pages through the shared hook bus after activating the plug-in, and
 * checks the text and blocks that come back. The page cases fix the clock first, because the date
 * is counted from the moment the filter runs. Each activation closes over its own settings, so the
 * page filter is removed after every test.
 */
import { applyFilters, defaultHooks } from '@plovista/core/hooks/bus';
import type { InAppPageRecord } from '@plovista/core/types';
import { kestrovaPlugin } from './kestrovaPlugin';

afterEach(() => {
  jest.useRealTimers();
  // Only the page filter depends on settings. The title filter is a plain function and may stay
  // registered.
  defaultHooks.removeFilter('inapp-page-data-response', 'recently-viewed-plugin-sub');
});

// Exactly three parts get countries, by position: "42,9,8" gives EU 42, US 9, UK 8. Two or four
// parts come back untouched.
test.each([
  ['42,9,8', 'EU 42 \nUS 9 \nUK 8'],
  ['42,9', '42,9'],
  ['42,9,8,7', '42,9,8,7'],
])('the size %s reads %j', (size, text) => {
  kestrovaPlugin('1').activate({ id: 'kestrova-1' });
  expect(applyFilters('product-detail-page-variation-title', size)).toBe(text);
});

/**
 * The plug-in inserts after this clientId, so the page needs the slot for the expected order.
 */
const slot = { name: 'plovista/slot', clientId: 'slot-before-description' };

// Friday plus one day is Saturday, which moves two more to Monday 5 February. Without a count the
// parsed number is NaN, the loop never runs and today stays, even a Saturday. "2.5" counts two
// whole days, from Monday to Wednesday.
test.each([
  ['a Friday', '2024-02-02', '1', 'Mon, 05 Feb 2024'],
  ['a Thursday', '2024-02-01', 2, 'Mon, 05 Feb 2024'],
  ['a Saturday', '2024-02-03', 1, 'Mon, 05 Feb 2024'],
  ['a Saturday', '2024-02-03', undefined, 'Sat, 03 Feb 2024'],
  ['a Monday', '2024-02-05', '2.5', 'Wed, 07 Feb 2024'],
])('ordered on %s (%s), it takes %s working days until %s', (_, today, days, date) => {
  // A time without a zone is read as local, and so is the plug-in's date, so noon falls on the
  // intended day wherever the test runs.
  jest.useFakeTimers({ now: new Date(`${today}T12:00:00`) });
  const settings = { show_delivery_date_in_pdp: true, delivery_within_working_days_count: days };
  kestrovaPlugin('1').activate({ id: 'kestrova-1', settings });
  const page: InAppPageRecord = { blocks: [slot, { name: 'description', clientId: 'description' }] };
  const { blocks } = applyFilters('inapp-page-data-response', page, { pageId: 'productDetail' });
  expect(blocks?.map(({ clientId }) => clientId)).toEqual([
    'slot-before-description',
    'plovista-delivery-option-block',
    'plovista-ship-within-days',
    'description',
  ]);
  expect(blocks?.[2]?.attributes?.title).toBe(`Estimated Delivery Date: ${date}`);
});
