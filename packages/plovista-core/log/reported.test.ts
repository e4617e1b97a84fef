import { reportedAction, reportedContext, reportedParams } from './reported';

const secret = 'HVRN-GIFT-5000';
const address = { name: secret, address1: secret, phone: secret, zip: secret };
const forMum = [
  { key: 'Recipient email', value: secret },
  { key: 'Message', value: secret },
];

test.each([
  { action: 'CHECKOUT_APPLY_GIFT_CARD', params: { giftCardCode: secret, giftCardCodes: [secret] } },
  { action: 'APPLY_COUPON', params: { coupon: secret, couponList: [secret] } },
  { action: 'MANAGE_CART', params: { applyDiscountCode: secret, cartNoteToUpdate: secret } },
  { action: 'SET_SHIPPING_ADDRESS_V2', params: { address, setDefault: true } },
  { action: 'UPDATE_ADDRESS_V2', params: { address, ...address } },
  { action: 'ADD_ORDER_NOTE', params: { note: secret } },
  {
    action: 'UPDATE_CART_V2',
    params: { customAttributes: forMum, lineItemsToUpdate: [{ customAttributes: forMum }] },
  },
  { action: 'COPY_TO_CLIPBOARD', text: secret, params: { text: secret } },
  { action: 'SHOW_MESSAGE', params: { title: `${secret} is not valid` } },
  { action: 'OPEN_INAPP_PAGE', pageData: { source: { uri: secret } }, params: { pageData: address } },
  { action: 'BUTTON', params: { pageState: { _formData: address }, data: address } },
  { action: 'OPEN_WEBVIEW', url: `https://x.example/a?for=${secret}` },
])('what only the shopper may know stays out of the report of %j', (action) => {
  expect(JSON.stringify(reportedAction(action))).not.toContain(secret);
});

test('the report of an action says what was opened or bought', () => {
  const variant = { node: { id: 'v1', title: 'M', sku: 's' } };
  const params = { productHandle: 'linen', quantity: 2, variant, lineItemsToAdd: [{ variantId: 'v2' }] };
  const action = { action: 'ADD', pageId: 'home', params };
  expect(reportedAction(action)).toEqual({
    ...action,
    params: { ...params, variant: { node: { id: 'v1' } } },
  });
});

test('an event says what its reporter has named, and of a record only what reports need', () => {
  const lineItem = { variantId: 'v1', quantity: 1, attributes: forMum };
  const event = {
    couponCode: 'LINEN15',
    lineItem,
    filterItem: [{ tag: 'Linen' }],
    items: [{ item_id: '1' }],
  };
  expect(reportedParams({ ...event, accessToken: secret })).toEqual({
    ...event,
    lineItem: { variantId: 'v1', quantity: 1 },
    accessToken: '***',
  });

  const line = { node: { title: 'Linen shirt', quantity: 1, customAttributes: forMum } };
  const cart = {
    lineItems: { edges: [line] },
    note: secret,
    discountCodes: [{ code: secret, applicable: false }],
    shippingAddress: address,
    buyerIdentity: address,
    webUrl: secret,
  };
  expect(
    reportedContext({ cart, formData: address, customer: { id: 'c1', defaultAddress: address } }),
  ).toEqual({
    cart: { lineItems: { edges: [{ node: { title: 'Linen shirt', quantity: 1 } }] } },
    customer: { id: 'c1' },
  });
});
