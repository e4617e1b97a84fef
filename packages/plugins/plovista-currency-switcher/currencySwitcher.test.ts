/*
 * Tests the conversion of prices, the start of the plug-in and the change of currency on the app's
 * own storage and filters, with only the request for rates replaced. Storage is emptied of a
 * choice before each test, but filters added by one test stay for those after it.
 */
import { applyFilters } from '@plovista/core/hooks/bus';
import { appStorageApi, appStorageRestored } from '@plovista/core/state/appStorage';
import type { InAppPageRecord } from '@plovista/core/types';
import { http } from '@plovista/platform/http';
import { plugins } from '../../../shop/plugins';
import { type ChosenCurrency, chosenCurrency, convertPrice } from './chosenCurrency';
import { currencyActions } from './currencyActions';
import { currencySwitcher } from './currencySwitcher';

const { id } = currencySwitcher;
const dollars = { currency_code: 'USD', moneyFormat: '$ {{amount}}', conversion_rate: '0.012' };

// Storage must be restored before a test writes to it.
beforeAll(() => appStorageRestored);
beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  // A currency or symbol left here would make convertPrice hand back each price untouched.
  appStorageApi().setState({ plovista_currency_switcher: undefined, currency: null, currencySymbol: null });
});

// The first two rows convert: 1000 × 0.012 is 12.00, and 62500 × 0.012 is 750.00. The others stay
// as given, for the choice is the shop's own currency, the rate is no number, another sign is
// stored, or nothing is chosen.
test.each<[unknown, ChosenCurrency | undefined, object, unknown]>([
  ['1000', { ...dollars, default_currency: 'INR' }, {}, '12.00'],
  [62500, { ...dollars, default_currency: 'INR' }, {}, '750.00'],
  ['1000', { ...dollars, default_currency: 'USD' }, {}, '1000'],
  ['1000', { ...dollars, conversion_rate: 'none', default_currency: 'INR' }, {}, '1000'],
  ['1000', { ...dollars, default_currency: 'INR' }, { currencySymbol: '€' }, '1000'],
  ['1000', undefined, {}, '1000'],
])('%j for who chose %j, beside %j, is written as %j', (amount, chosen, stored, written) => {
  appStorageApi().setState(stored);
  const price = convertPrice({ moneyFormat: '₹{{amount}}', amount, currency: 'INR' }, chosen);
  expect(price.amount).toBe(written);
  // Amount and format must change together: a row that expects its amount back expects the rupee
  // format too.
  expect(price.moneyFormat).toBe(written === amount ? '₹{{amount}}' : dollars.moneyFormat);
});

test('the settings lead to it once, and prices stay as they are until the next start', () => {
  currencySwitcher.activate({ id, settings: plugins[id] });
  expect(chosenCurrency()).toMatchObject({ currency_code: 'INR', default_currency: 'INR' });
  const entriesOf = (page: InAppPageRecord) =>
    applyFilters('inapp-page-data-response', page, { pageId: 'AppSettings' }).blocks?.[0]?.innerBlocks;
  const page = { blocks: [{ name: 'list', innerBlocks: [{ name: 'language' }, { name: 'other' }] }] };
  // The same page is read twice, to show that a second read adds no second entry.
  entriesOf(page);
  expect(entriesOf(page)?.map(({ name }) => name)).toEqual(['language', 'plovista/actionbar', 'other']);
  expect(entriesOf({ blocks: [] })).toBeUndefined();

  // The filter keeps the choice it found at activation, in rupees, so storing dollars now leaves
  // the 5 as it is.
  appStorageApi().setState({ plovista_currency_switcher: { ...dollars, default_currency: 'INR' } });
  expect(applyFilters('plovista-shopify-price-data', { amount: '5' })).toEqual({ amount: '5' });
});

test('shops whose own currency is not on the list stay as they are', () => {
  // With an empty list no own currency is found, so nothing is stored.
  currencySwitcher.activate({
    id,
    settings: { currency: { default_currency_code: 'EUR', currency_list: [] } },
  });
  expect(chosenCurrency()).toBeUndefined();
});

// The last value is the rate to be stored; undefined stands for a change that must fail.
test.each<[string, unknown, number | undefined]>([
  ['a rate', { rates: { USD: 0.0116 } }, 0.0116],
  ['rates of other currencies', { rates: { AED: 0.04 } }, undefined],
  ['an error', new Error('offline'), undefined],
])('after a choice the app starts anew only with %s', async (_, answer, rate) => {
  const own = { currency_code: 'INR', default_currency: 'INR' };
  appStorageApi().setState({ plovista_currency_switcher: own });
  const get = jest.spyOn(http, 'get').mockImplementation(async () => {
    if (answer instanceof Error) throw answer;
    return { status: 200, headers: {}, data: answer as never };
  });
  const done: unknown[] = [];
  const handleAction = async ({ action }: { action?: string }) => void done.push(action);
  await currencyActions.SET_CURRENCY?.({ params: dollars }, { handleAction });
  expect(get.mock.lastCall?.[0]).toMatch(/\/\?currency=INR$/);
  expect(done).toEqual([rate ? 'RESTART_APP' : 'SHOW_MESSAGE']);
  // The fetched 0.0116 replaces the 0.012 that came with the params, while a failure keeps the old
  // choice whole.
  expect(chosenCurrency()).toEqual(rate ? { ...dollars, conversion_rate: rate } : own);
});
