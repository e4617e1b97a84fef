/*
 * Runs the checkout calls of `ShopifyDataSource` against a fake storefront and looks at both ends:
 * which requests go out, with which operations and variables, and what the caller gets back. Each
 * test hands `answerWith` a function from request to answer. The list it returns fills while the
 * client sends, so it is read only after the call has been awaited. Filters, storage and timers
 * are shared between tests and put back after each.
 */
import { addFilter, defaultHooks } from '@plovista/core/hooks/bus';
import { appStorageApi, appStorageRestored } from '@plovista/core/state/appStorage';
import {
  buildSchema,
  KnownFragmentNamesRule,
  NoUndefinedVariablesRule,
  NoUnusedFragmentsRule,
  NoUnusedVariablesRule,
  parse,
  validate,
} from 'graphql';
import { fakeStorefront, type SentRequest } from '../../testing/fakeStorefront';
import type { GraphQLResult } from '../client/response';
import { ShopifyDataSource } from '../ShopifyDataSource';

const schema = buildSchema('type Query { id: ID }');
/**
 * These rules look at fragments and variables only. Rules about fields or types would refuse every
 * checkout document, since the schema above has nothing but an `id`.
 */
const rules = [
  KnownFragmentNamesRule,
  NoUndefinedVariablesRule,
  NoUnusedFragmentsRule,
  NoUnusedVariablesRule,
];

/** No schema knows this checkout, so its documents are checked for themselves only. */
const answerWith = (answer: (request: SentRequest) => GraphQLResult) =>
  fakeStorefront(
    (request) => {
      expect(validate(schema, parse(request.query), rules)).toEqual([]);
      return answer(request);
    },
    { isInSchema: false },
  );

/**
 * Gives the operations in the order of the document. The blank and bracket that must follow leave
 * out names such as `checkoutUserErrors`, which take no arguments. Without a match the result is
 * null.
 */
const operationsOf = ({ query = '' }: Partial<SentRequest> = {}) => query.match(/checkout[A-Z]\w+(?= \()/g);

const client = () => new ShopifyDataSource({});
const checkoutId = 'gid://shopify/Checkout/1';
/**
 * The variant is there unless null is passed, which stands for one that the shop has deleted.
 */
const line = (id: string, variant: object | null = {}) => ({ node: { id, variant } });
const checkout = { id: checkoutId, lineItems: { edges: [line('kept'), line('gone', null)] } };
/**
 * What the shop answers once the line without a variant has been removed.
 */
const corrected = { id: checkoutId, lineItems: { edges: [line('kept')] } };

beforeAll(() => appStorageRestored);
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
  defaultHooks.removeFilter('cart-response-validate', 'test');
  appStorageApi().setState({ country: null, settings: {} });
});

it('makes all changes in one request, in their order, and gives the last one’s checkout', async () => {
  // No answer is given for the e-mail operation, and `checkoutOfResponse` passes over it. It
  // searches from the last operation to the first, so the discount's checkout is found before that
  // of the added lines.
  const requests = answerWith(() => ({
    data: {
      checkoutLineItemsAdd: { checkout: { ...corrected, step: 'first' } },
      checkoutDiscountCodeApplyV2: { checkout: { ...corrected, step: 'last' } },
    },
  }));
  const validated = jest.fn((corrections) => corrections);
  addFilter('cart-response-validate', 'test', validated);
  const lineItemsToAdd = [{ variantId: '1', quantity: 1 }];
  const email = 'ira@halvorn.example';
  await client().manageCheckout({ checkoutId, lineItemsToAdd, email, applyDiscountCode: 'LINEN15' });
  expect(requests).toHaveLength(1);
  // The order is fixed by the client and not by the arguments: lines come first and the discount
  // last, so that the code applies to the lines just added.
  expect(operationsOf(requests[0])).toEqual([
    'checkoutLineItemsAdd',
    'checkoutEmailUpdateV2',
    'checkoutDiscountCodeApplyV2',
  ]);
  // The operations share one set of variables, so the checkout's id is sent once for all three.
  expect(requests[0]?.variables).toEqual({
    checkoutId,
    lineItems: lineItemsToAdd,
    email,
    discountCode: 'LINEN15',
  });
  expect(validated.mock.calls[0]).toMatchObject([{}, { cart: { step: 'last' }, isGetCart: false }]);

  // Without a `checkoutId` there is nothing to change, so a new checkout is made and the
  // attributes go in with it.
  await client().manageCheckout({ cartCustomAttributes: [{ key: 'gift', value: 'yes' }] });
  expect(operationsOf(requests[1])).toEqual(['checkoutCreate']);
  expect(requests[1]?.variables).toEqual({ customAttributes: [{ key: 'gift', value: 'yes' }] });
});

it('takes lines out whose variant is gone, unless a plug-in keeps them', async () => {
  appStorageApi().setState({ country: 'SA' });
  // The start of the document tells the read from the mutation that follows it.
  const requests = answerWith(({ query }) => ({
    data: query.startsWith('query')
      ? { node: checkout }
      : { checkoutLineItemsRemove: { checkout: corrected } },
  }));
  const read = await client().checkoutById(checkoutId);
  // The corrected checkout comes from the mutation but is handed over in `node`, so callers find
  // it where a plain read has it.
  expect(read).toEqual({ data: { data: { node: corrected } } });
  expect(requests[0]?.variables).toEqual({ country: 'SA', id: checkoutId });
  expect(requests[1]?.variables).toEqual({ checkoutId, lineItemIds: ['gone'] });

  appStorageApi().setState({ settings: { disable_user_currency_in_cart: true } });
  // Emptying the list leaves nothing to correct, so this read adds one request to the two before
  // it. The filter is async, so its result has to be awaited.
  addFilter('cart-response-validate', 'test', async (request) => ({ ...request, lineItemsToRemove: [] }));
  await expect(client().checkoutById(checkoutId)).resolves.toMatchObject({
    data: { data: { node: checkout } },
  });
  expect(requests).toHaveLength(3);
  expect(requests[2]?.variables).toEqual({ id: checkoutId });
});

it('corrects nothing where there is no checkout', async () => {
  const requests = answerWith(() => ({ data: { node: null } }));
  // The filter asks for a gift line. If that were acted on without a checkout, a second request
  // would be counted.
  const correct = jest.fn(() => ({ lineItemsToAdd: [{ variantId: 'gift', quantity: 1 }] }));
  addFilter('cart-response-validate', 'test', correct);
  await expect(client().checkoutById(checkoutId)).resolves.toMatchObject({ data: { data: { node: null } } });
  expect(requests).toHaveLength(1);
});

// Each row has the number of requests expected and an answer that may depend on how many were
// sent. Rates that are null count as not ready, so the last row runs into the limit.
it.each([
  [
    'until they are ready',
    3,
    (tries: number) => ({ data: { node: { availableShippingRates: { ready: tries === 3 } } } }),
  ],
  ['no more after an error', 1, () => ({ errors: [{ message: 'Throttled' }] })],
  ['twenty times at most', 20, () => ({ data: { node: { availableShippingRates: null } } })],
])('asks for shipping rates %s', async (_name, tries, answer) => {
  jest.useFakeTimers();
  const requests = answerWith(() => answer(requests.length));
  // Not awaited yet: the tries wait for fake timers, which move only in the next step, so awaiting
  // here would never end.
  const rates = client().availableShippingRates(checkoutId);
  // 500 times 30 is 15000 fake milliseconds, room for thirty tries half a second apart, so going
  // on past twenty would show in the count.
  await jest.advanceTimersByTimeAsync(500 * 30);
  // The caller gets the last answer as it came, also when that is an error or has no rates.
  await expect(rates).resolves.toMatchObject({ data: answer(tries) });
  expect(requests).toHaveLength(tries);
});

it('sends each single change with its own inputs', async () => {
  const requests = answerWith(() => ({ data: {} }));
  await client().checkoutCreate({ lineItems: [{ variantId: '1', quantity: 1 }] });
  await client().checkoutSetAttributes({ checkoutId, note: 'Ring twice' });
  await client().checkoutLineItemsRemove({ checkoutId, lineItemIds: ['1'] });
  await client().checkoutDiscountCodeRemove({ checkoutId });
  await client().checkoutShippingLineUpdate({ checkoutId, shippingRateHandle: 'standard' });
  await client().order({ checkoutId });
  // The client itself adds `allowPartialAddresses` to the attributes. The order is a read by id,
  // so its variable is `id` and not `checkoutId`.
  expect(requests.map(({ variables }) => variables)).toEqual([
    { input: { lineItems: [{ variantId: '1', quantity: 1 }] } },
    { checkoutId, input: { allowPartialAddresses: true, note: 'Ring twice' } },
    { checkoutId, lineItemIds: ['1'] },
    { checkoutId },
    { checkoutId, shippingRateHandle: 'standard' },
    { id: checkoutId },
  ]);
});
