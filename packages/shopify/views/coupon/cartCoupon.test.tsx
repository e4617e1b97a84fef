import { wordFor } from '@plovista/app/testing/actions';
import { renderBlock } from '@plovista/app/testing/page';
import { KitTheme } from '@plovista/ui/testing/KitTheme';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { cartActions } from '../../actions/cart/cartActions';
import { couponActions } from '../../actions/coupon/couponActions';
import { getCart, getCheckout } from '../../data/cart/stored/storedCart';
import { openShop } from '../../testing/openShop';
import { CartCoupon } from './CartCoupon';
import { readCoupon } from './readCoupon';

const shop = openShop({ ...cartActions, ...couponActions });
jest.spyOn(console, 'error').mockImplementation();

const codes = () => getCart()?.discountCodes.map(({ code }) => code);
const count = (name: string) => shop.dispatched.filter((action) => wordFor(action) === name).length;

/** On a page that shows what the bag has. */
async function open(attributes: object) {
  await shop.fillBag('silk-knit-tie');
  renderBlock(CartCoupon, {
    wrapper: KitTheme,
    attributes: {
      couponDiscounted: '{{appStorageState.checkout.discountApplications.edges}}',
      couponDiscountedLength: '{{appStorageState.checkout.discountApplications.edges.length}}',
      ...attributes,
    },
  });
}

function type(code: string): void {
  fireEvent.changeText(screen.getByLabelText('Enter Coupon Code'), code);
  fireEvent.press(screen.getByRole('button', { name: 'Apply' }));
}

test('a code is applied once, leaves the page, and can be taken off', async () => {
  await open({ gobackAfterApply: true });
  fireEvent.press(screen.getByRole('button', { name: 'Apply Coupon' }));
  type(' ');
  type('DIWALI25');
  await waitFor(() => expect(shop.messages()).toEqual(['Coupon is not valid for this cart']));
  await waitFor(() => expect(screen.getByRole('button', { name: 'Apply' })).not.toBeBusy());
  expect(count('leavePage')).toBe(0);

  type('welcome10');
  type('welcome10');
  await screen.findByText('Coupon applied WELCOME10');
  expect(screen.getByText('Coupon saving 10 %')).toBeVisible();
  expect([count('APPLY_COUPON'), count('leavePage')]).toEqual([2, 1]);

  shop.backend.faults.push({ match: 'graphql', status: 503, times: 1 });
  fireEvent.press(screen.getByRole('button', { name: 'Remove WELCOME10' }));
  await waitFor(() => expect(shop.messages()).toHaveLength(2));
  await waitFor(() => expect(screen.getByRole('button', { name: 'Remove WELCOME10' })).not.toBeBusy());
  fireEvent.press(screen.getByRole('button', { name: 'Remove WELCOME10' }));
  await screen.findByRole('button', { name: 'Apply' });
  expect(codes()).toEqual([]);
});

test('a code applies by itself to a bag that has none, and not again once it was taken off', async () => {
  await open({ autoApplyCoupon: 'WELCOME10', enableAutoApplyCoupon: 'true' });
  fireEvent.press(await screen.findByRole('button', { name: 'Remove WELCOME10' }));
  await waitFor(() => expect(codes()).toEqual([]));
  await screen.findByText('Got a coupon?');
  expect(getCheckout()?.discountApplications?.edges).toEqual([]);
  expect(count('APPLY_COUPON')).toBe(1);
});

const edge = (__typename: string, code: string, applicable: boolean) => ({
  node: { __typename, code, applicable },
});

test.each<[string, unknown, string | undefined]>([
  ['a bag without any', [], undefined],
  ['a page without data', '', undefined],
  ['automatic discounts', [edge('AutomaticDiscountApplication', 'DIWALI', true)], undefined],
  [
    'one of no use beside one in force',
    [edge('DiscountCodeApplication', 'OLD', false), edge('DiscountCodeApplication', 'NEW', true)],
    'NEW',
  ],
  ['codes as carts have them, in a record', { 0: { code: 'TEN', applicable: false } }, 'TEN'],
])('the code among %s', (_, discounts, code) => expect(readCoupon(discounts)?.code).toBe(code));
