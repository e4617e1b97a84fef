import { analytics } from '@plovista/core/analytics/analytics';
import { cartActions } from '@plovista/shopify/actions/cart/cartActions';
import { getCart } from '@plovista/shopify/data/cart/stored/storedCart';
import { openShop } from '@plovista/shopify/testing/openShop';
import { afterRecipient } from './askForRecipient';
import { giftCardType, readGift } from './giftForm';
import { qwickcilver } from './qwickcilver';

const form = (changes: Record<string, string> = {}) => ({
  'properties[_recipient_name]': 'Nisha',
  'properties[_Gift to Email]': 'nisha.k-rao@mail.halvorn.example',
  'properties[_sender_name]': 'Ada',
  'properties[_sender_email]': 'ada@halvorn.example',
  ...changes,
});

const details = [
  { key: '_Gift to Email', value: 'nisha.k-rao@mail.halvorn.example' },
  { key: '_recipient_name', value: 'Nisha' },
  { key: '_sender_email', value: 'ada@halvorn.example' },
  { key: '_sender_name', value: 'Ada' },
];

test.each<[string, unknown, unknown]>([
  ['complete', form(), details],
  [
    'with a message',
    form({ 'properties[_QC Message]': 'Enjoy' }),
    [...details, { key: '_QC Message', value: 'Enjoy' }],
  ],
  ['never touched', undefined, 'Please fill all the fields'],
  ['without a sender', form({ 'properties[_sender_name]': ' ' }), 'Please fill all the fields'],
  ['with half an address', form({ 'properties[_sender_email]': 'ada@halvorn.c' }), 'Invalid email'],
  // A rule that tries every way to part the words takes years for this one.
  ['with a long one', form({ 'properties[_sender_email]': `${'a'.repeat(200)}!` }), 'Invalid email'],
])('a form %s', (_name, given, expected) => {
  expect(readGift(given)).toEqual(expected);
});

describe('a gift card', () => {
  const shop = openShop({
    ...cartActions,
    ADD_TO_CART_V2: afterRecipient(cartActions.ADD_TO_CART_V2 ?? jest.fn()),
  });
  jest.spyOn(analytics, 'track').mockImplementation();
  beforeAll(() => qwickcilver.activate());

  test.each(['ADD_TO_CART', 'ADD_TO_CART_V2'])(
    'goes into the bag by %s once somebody gets it',
    async (action) => {
      const { id } = shop.variantOf('gift-card');
      const variant = { node: { id, title: '₹1000' } };
      const product = {
        node: { id: 'card', title: 'Gift Card', productType: giftCardType, variants: { edges: [variant] } },
      };
      const add = (_formData?: object) =>
        shop.run({ action, params: { product, variant } }, { blockData: product, _formData });

      expect(await add()).toMatchObject({ status: 'fail' });
      expect(getCart()?.totalQuantity ?? 0).toBe(0);
      await new Promise((done) => setTimeout(done, 250));
      expect(shop.messages()).toEqual(['Please fill all the fields']);

      expect(await add(form())).toMatchObject({ status: 'success' });
      expect(getCart()?.lines.nodes[0]?.attributes).toEqual(expect.arrayContaining(details));
    },
  );
});
