/*
 * Evaluates template expressions that call the registered functions by name, and compares the
 * values they give. The functions and the stores they read are set up once before all rows, and
 * the rows only read them. Each row takes its arguments from the shared `data` or writes them in
 * the template.
 */
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import { appStorageRestored } from '@plovista/core/state/appStorage';
import { parse } from '@plovista/core/template/parse';
import { storeAnyway } from '@plovista/core/testing/storeAnyway';
import { registerTemplateFunctions } from './templateFunctions';

/**
 * A template that is one expression gives its value and not a text, so the rows can tell 4, null
 * and undefined apart.
 */
const evaluate = (template: string, data = {}) => parse({ template: { value: template }, data }).value;

beforeAll(async () => {
  registerTemplateFunctions();
  await appStorageRestored;
  // With these settings a code counts as marked when it starts with "APP" and ends with "X9"; what
  // is cut off is "_X9".
  const settings = { couponPrefix: 'APP', couponSufix: 'X9' };
  appPluginStoreApi().setState({ plugins: { 'app-only-coupons': { id: 'app-only-coupons', settings } } });
  // The lines in `data` add up to 5, so the expected count of 4 shows that the stored cart is what
  // counts.
  storeAnyway({ shopifyCart: { totalQuantity: 4 } });
});

/**
 * Uses the older `variant` member, which `getCartQty` reads when a line has no `merchandise`.
 */
const line = (id: string, quantity: number) => ({ node: { quantity, variant: { product: { id } } } });

/**
 * The sold out line of "p2" stands before the one with 3, so taking simply the first match would
 * give 0.
 */
const data = {
  currencyHelper: 'hidden by the function of this name',
  cart: { lineItems: { edges: [line('p1', 2), line('p2', 0), line('p2', 3)] } },
  allocations: [{ allocatedAmount: { amount: '10.00' } }, { allocatedAmount: { amount: '5.01' } }],
  codes: (code: string) => [
    { node: { __typename: 'AutomaticDiscountApplication' } },
    { node: { __typename: 'DiscountCodeApplication', code } },
  ],
  tags: ['New', 'Linen'],
  frame: '<p><iframe src="v"></iframe></p>',
};

// The allocations add up to 15.01, or 7.505 for each of two pieces; 20 less that is 12.495, which
// rounds to 12.5. Without a discount the price comes back as the text it was. A product that is
// not in the cart gives undefined, a cart without lines null. "SAVE10_X9" has the ending but not
// the beginning, so it stays whole.
it.each<[template: string, expected: unknown]>([
  ['{{currencyHelper("12.0", "INR")}}', 'INR 12.0'],
  ['{{shopifyIdHelper("gid://shopify/Product/1", true)}}', '1'],
  ['{{getCartTotalItemsCount(cart)}}', 4],
  ['{{getCartQty(cart, "p2")}}', 3],
  ['{{getCartQty(cart, "p3")}}', undefined],
  ['{{getCartQty({}, "p1")}}', null],
  ['{{cartUnitPriceAfterDiscount(allocations, "20.00", 2)}}', 12.5],
  ['{{cartUnitPriceAfterDiscount([], "20.00", 2)}}', '20.00'],
  ['{{cartUnitPriceAfterDiscount(null, "20.00", 2)}}', '20.00'],
  ['{{getDiscountCodeApplication(codes("APP10_X9"))}}', 'APP10'],
  ['{{getDiscountCodeApplication(codes("SAVE10_X9"))}}', 'SAVE10_X9'],
  ['{{getDiscountCodeApplication([])}}', undefined],
  ['{{hasTag("linen", tags) && !hasTag("wool", tags) && !hasTag("wool")}}', true],
  [
    '{{[1, "1", true, "true", 0, "yes", null].map((value) => checkIfTrueFalse(value)).join()}}',
    'true,true,true,true,false,false,false',
  ],
  ['{{[null, "", undefined, 0].map((value) => isBlank(value)).join()}}', 'true,true,false,false'],
  ['{{returnUndefinedElse(tags.length, "shown")}}', 'shown'],
  ['{{returnUndefinedElse(0, "shown")}}', undefined],
  ['{{getObjectOfAnArray(tags, 1) + getObjectOfAnArray({ "a-b": 1 }, "a-b")}}', 'Linen1'],
  ['{{getObjectOfAnArray(currencyHelper, ["constructor"])}}', ''],
  ['{{getLanguage()}}', 'en'],
  ['{{momentJS("2024-03-03T15:05:00", "MMMM DD, YYYY [at] h:mm A")}}', 'March 03, 2024 at 3:05 PM'],
  ['{{momentJS("2024-03-03", "MMM Do YY")}}', 'Mar 3rd 24'],
  ['{{containsIframe(frame) && containsIframe("<iframe src=1 />")}}', true],
  [
    '{{containsIframe("<iframe>\\n</iframe>") || containsIframe("<IFRAME></IFRAME>") || containsIframe(tags)}}',
    false,
  ],
])('%s gives %j', (template, expected) => {
  expect(evaluate(template, data)).toEqual(expected);
});
