/*
 * Checks how prices, ids, plain texts and rich text are written for shoppers. The money tests go
 * through shared state: the shop's config, the shopper's stored currency and the plug-in settings
 * decide together which way a price is written, so each test sets what it needs and a hook clears
 * it afterwards. The id, tag and rich text tests depend on their arguments alone. Failures are
 * part of the contract too: bad input gives an empty text or is left out, and the log is counted.
 */
import { addFilter } from '@plovista/core/hooks/bus';
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import { appStorageApi, appStorageRestored } from '@plovista/core/state/appStorage';
import { encode } from 'js-base64';
import { configureShop } from '../../testing/configureShop';
import { shopConfig, shopConfigRestored } from '../shop/shopConfig';
import {
  currencyHelper,
  differenceAmountCalculator,
  getCurrency,
  type PriceData,
  roundToHundredths,
} from './money';
import { richToHTML } from './richText';
import { shopifyIdHelper } from './shopifyId';
import { stripHtmlTags } from './text';

beforeAll(() => Promise.all([appStorageRestored, shopConfigRestored]));

afterEach(() => jest.restoreAllMocks());

/**
 * Called without a format it still sets a `shop`, which `currencyHelper` tells apart from no shop
 * at all: the amount is then rounded and written before its currency, as in "12.50 INR".
 */
const setFormat = (moneyFormat?: string) => shopConfig.set({ shop: { moneyFormat } });

describe('money', () => {
  // An empty config has no `shop`, which the test of raw amounts relies on. A currency left in the
  // storage would win over every format.
  afterEach(() => {
    shopConfig.set({});
    appStorageApi().setState({ currencySymbol: undefined, currency: undefined });
    appPluginStoreApi().setState({ plugins: {} });
  });

  // Whole amounts lose their decimals and others get two, so "1500.0" gives 1500 and 1499.5 gives
  // 1499.50. A placeholder may have one blank inside each brace pair, so the one with two stays as
  // text. The sum 0.1 + 0.2 - 0.3 is a tiny fraction and not zero, hence "0.00". "2,490.00" fails
  // the number pattern and gives no price, where a looser reading would show 2.
  it.each([
    ['₹{{amount}}', '1500.0', '₹1500'],
    ['₹{{amount}}', 1499.5, '₹1499.50'],
    ['{{amount_no_decimals}} kr', '1.005', '1.01 kr'],
    ['Rs. {{ amount_with_comma_separator }}', '1234567', 'Rs. 1234567'],
    ['{{  amount  }}', '5', '{{  amount  }}'],
    ['<span class="money">&#8377; {{amount}}</span>', '12', '₹ 12'],
    [undefined, '12.5', '12.50 INR'],
    ['₹{{amount}}', '-250.0', '₹-250'],
    ['₹{{amount}}', 0.1 + 0.2 - 0.3, '₹0.00'],
    ['₹{{amount}}', '2,490.00', ''],
    ['₹{{amount}}', 'Infinity', ''],
    ['₹{{amount}}', null, ''],
  ])('writes an amount as the shop’s format %s says', (format, amount, text) => {
    setFormat(format);
    expect(currencyHelper(amount, 'INR')).toBe(text);
  });

  it('leaves the amount raw before the shop’s details are there', () => {
    // Without a shop nothing is rounded, so "12.0" keeps its zero. The next line has no currency,
    // and the blank left in front is trimmed.
    expect(currencyHelper('12.0', 'INR')).toBe('INR 12.0');
    expect(currencyHelper('12.0')).toBe('12.0');
    expect(getCurrency('INR')).toBe('INR ');
    expect(differenceAmountCalculator('20', '10.50', 'INR')).toBe('INR 9.5');
  });

  it('puts the currency that the shopper chose before the shop’s format', () => {
    setFormat('₹{{amount}}');
    appStorageApi().setState({ currency: 'USD' });
    expect(currencyHelper('7', 'INR')).toBe('USD 7');
    // `writePrice` looks at the symbol before the currency code, so "$" replaces "USD".
    appStorageApi().setState({ currencySymbol: '$' });
    expect(currencyHelper('7', 'INR')).toBe('$ 7');
  });

  it('does without the shop’s format when the setting turns it off', () => {
    setFormat('₹{{amount}}');
    configureShop({ disable_cuurency_helper: true });
    expect(currencyHelper('7', 'INR')).toBe('7 INR');
  });

  it('lets plug-ins change a price, and survives one that fails', () => {
    setFormat('₹{{amount}}');
    // The filter gets the amount after `amountText` has made it a text, so it compares with "13"
    // though the test passes the number 13.
    addFilter('plovista-shopify-price-data', 'test', (price: PriceData) => {
      if (price.amount === '13') throw new Error('unlucky');
      return { ...price, amount: `${price.amount}$&`, moneyFormat: '€{{amount}}' };
    });
    const log = jest.spyOn(console, 'error').mockImplementation();
    // In a replacement text "$&" would stand for the matched placeholder. `writePrice` replaces
    // with a function, so the characters arrive as they are.
    expect(currencyHelper(12, 'INR')).toBe('€12$&');
    // The error is caught in `filterPrice`, which goes on with the price as it was before the
    // filter, the shop's own format included.
    expect(currencyHelper(13, 'INR')).toBe('₹13');
    expect(log).toHaveBeenCalledTimes(1);
  });

  it('gives the format without its amount, and the difference of two amounts', () => {
    setFormat('Rs. {{amount}}');
    // The placeholder becomes one blank, which joins the blank already in the format and makes
    // two.
    expect(getCurrency('INR')).toBe('Rs.  ');
    expect(differenceAmountCalculator('1200', '1500.50', 'INR')).toBe('Rs. 300.5');
  });

  it('rounds halves up as they are written', () => {
    // 1.005 * 100 is 100.49999999999999 in binary, which would round down to 1. Cutting it to six
    // decimals first gives 100.5, then 101, then 1.01.
    expect([1.005, 1000.005, 0.125, 2, 1.004].map(roundToHundredths)).toEqual([1.01, 1000.01, 0.13, 2, 1]);
  });
});

// The cart's key holds a slash, so the part after "?" must go before the last part is taken;
// otherwise "8e" would be found in place of "c1a2b3". Numbers and undefined come back with their
// own type.
it.each([
  ['gid://shopify/ProductVariant/4711', 'gid://shopify/ProductVariant/4711', '4711'],
  [encode('gid://shopify/Product/4711'), 'gid://shopify/Product/4711', '4711'],
  ['gid://shopify/Cart/c1a2b3?key=9f/8e', 'gid://shopify/Cart/c1a2b3?key=9f/8e', 'c1a2b3'],
  ['linen123', 'linen123', 'linen123'],
  ['4711', '4711', '4711'],
  [4711, 4711, 4711],
  [undefined, undefined, undefined],
])('reads the id %s', (id, globalId, ownId) => {
  expect(shopifyIdHelper(id)).toBe(globalId);
  expect(shopifyIdHelper(id, true)).toBe(ownId);
});

it('strips tags and the blanks around a text', () => {
  // Removing the tags uncovers the blank before "Fine", so the text is trimmed a second time.
  expect(stripHtmlTags(' <b> Fine <i>cotton</i></b> ')).toBe('Fine cotton');
  expect(stripHtmlTags(undefined)).toBeUndefined();
});

describe('rich text', () => {
  // The root becomes a `div`, so each expected text below has one around it.
  const html = (...children: object[]) => richToHTML({ type: 'root', children });

  it('becomes HTML', () => {
    const text = (value: string, style = {}) => ({ type: 'text', value, ...style });
    const tree = {
      type: 'root',
      className: 'care',
      children: [
        { type: 'heading', level: 2, children: [text('Care')] },
        { type: 'paragraph', children: [text('Wash', { bold: true }), text('cold', { italic: true })] },
        { type: 'list', listType: 'ordered', children: [{ type: 'list-item', children: [text('Dry')] }] },
        { type: 'link', url: '/care?a=1&b=2', children: [text('More')] },
        { type: 'table', children: [text('unknown')] },
      ],
    };
    const written =
      '<div class="care"><h2><span>Care</span></h2>' +
      '<p><span><b>Wash</b></span><span><i>cold</i></span></p>' +
      '<ol><li><span>Dry</span></li></ol>' +
      '<a href="/care?a=1&amp;b=2"><span>More</span></a></div>';
    // The table is of no known type and vanishes together with the text inside it. The ampersand
    // in the address is escaped because it stands in an attribute.
    expect(richToHTML(tree)).toBe(written);
    expect(richToHTML(JSON.stringify(tree))).toBe(written);
  });

  it('keeps what a text or an address holds from becoming markup or code', () => {
    expect(html({ type: 'text', value: '<img src=x onerror=alert(1)>' })).toBe(
      '<div><span>&lt;img src=x onerror=alert(1)&gt;</span></div>',
    );
    // In an attribute the quote is what could end the value, so it is escaped, while the angle
    // brackets stay as they are.
    expect(html({ type: 'link', title: 'a', url: '"><script>' })).toBe(
      '<div><a href="&quot;><script>">a</a></div>',
    );
    // Blanks and control characters are dropped and case is ignored before the scheme is compared,
    // so this reads as "JavaScript:". The link loses its address but keeps its title.
    expect(html({ type: 'link', title: 'a', url: ' Java\nScript:alert(1)' })).toBe('<div><a>a</a></div>');
    // The level is no number, so it falls back to 1 and none of its text reaches the tag name.
    expect(html({ type: 'heading', level: '1 onclick=alert(1)' })).toBe('<div><h1></h1></div>');
  });

  it('leaves out what cannot be written, and keeps the rest', () => {
    const log = jest.spyOn(console, 'error').mockImplementation();
    // Calling `map` on 5 throws while the first paragraph is rendered. The error is caught for
    // that node alone, so the empty paragraph beside it remains.
    expect(html({ type: 'paragraph', children: 5 }, { type: 'paragraph' })).toBe('<div><p></p></div>');
    expect(richToHTML('no JSON')).toBe('');
    expect(log).toHaveBeenCalledTimes(2);
  });
});
