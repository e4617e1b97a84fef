import { renderBlock } from '@plovista/app/testing/page';
import { openShop } from '@plovista/shopify/testing/openShop';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { setSettings } from '../settings';
import { HvnProfileCard } from './HvnProfileCard';
import { memberCard } from './memberCard';

const inDays = (days: number) => dayjs().add(days, 'day').format('YYYY-MM-DD');

test.each([
  [-1, 'RENEW NOW'],
  [0, 'RENEW NOW'],
  [1, 'ENDS IN 1 DAY! RENEW NOW'],
  [30, 'ENDS IN 30 DAYS! RENEW NOW'],
  [31, 'VIEW DETAILS'],
])('with %i days left the card says "%s"', (days, prompt) => {
  const membership = { membershipExpiryDate: inDays(days), membershipSavings: '', membershipOrders: '' };
  expect(memberCard(membership).prompt).toBe(prompt);
});

test.each([
  ['1234.5', '1', { saved: '₹1235', used: 'Used 1 times' }],
  ['much', undefined, { saved: '₹0', used: 'Used 0 times' }],
])('savings of %s and %s orders read %j', (membershipSavings, membershipOrders, card) => {
  const membership = { membershipExpiryDate: '2025-02-01', membershipSavings, membershipOrders };
  expect(memberCard(membership)).toMatchObject({ ...card, till: '1st Feb, 2025' });
});

test('where the shop knows no end of the year, that of the coupons counts, and shows once it is renewed', () => {
  const unknown = {
    membershipExpiryDate: undefined,
    membershipSavings: undefined,
    membershipOrders: undefined,
  };
  const membershipEndDate = inDays(10);
  const prompt = 'ENDS IN 10 DAYS! RENEW NOW';
  expect(memberCard(unknown)).toMatchObject({ till: undefined, prompt: 'RENEW NOW' });
  expect(memberCard(unknown, { isRenewed: false, membershipEndDate })).toMatchObject({
    till: undefined,
    prompt,
  });
  expect(memberCard(unknown, { isRenewed: true, membershipEndDate })).toMatchObject({
    till: dayjs(membershipEndDate).format('Do MMM, YYYY'),
    prompt,
  });
});

describe('the card of the account', () => {
  const shop = openShop();
  const product = 'gid://shopify/Product/1';
  const open = () => {
    setSettings({ membership_product_id: product });
    return renderBlock(HvnProfileCard);
  };
  const couponRequests = () => shop.backend.requests.filter(({ url }) => url.includes('getCustomerCoupons'));

  it('leaves members to their card, and asks for their coupons', async () => {
    await shop.login('farhan+outfit@halvorn.example', 'ten-days-left');
    open();
    await waitFor(() => expect(screen.queryByText('JOIN NOW')).toBeNull());
    await waitFor(() => expect(couponRequests()).toHaveLength(1));
    const [request] = couponRequests();
    expect(request?.url).toContain('email=farhan%2Boutfit%40halvorn.example');
    expect(request?.status).toBe(200);
  });

  it.each(['Membership', 'memberships', 'vip'])('invites a customer whose tag is "%s"', async (tag) => {
    const customer = shop.records.customers.find(({ email }) => email === 'arjun@halvorn.example');
    if (customer) customer.metafields = { ...customer.metafields, 'custom.tags': tag };
    await shop.login();
    const { dispatched } = open();
    await waitFor(() => expect(shop.takeSent().some(({ query }) => query.includes('metafields'))).toBe(true));
    await act(() => new Promise((done) => setTimeout(done, 50)));
    fireEvent.press(screen.getByText('JOIN NOW'));
    expect(dispatched).toEqual([{ action: 'OPEN_PRODUCT', productId: product, params: { id: product } }]);
    expect(couponRequests()).toEqual([]);
  });
});
