import { navigationRef } from '@plovista/app/navigation/navigationRef';
import { registerTable, renderPage } from '@plovista/app/testing/page';
import { queryClient } from '@plovista/core/services/queryClient';
import type { ActionRecord } from '@plovista/core/types';
import { cartActions } from '@plovista/shopify/actions/cart/cartActions';
import { getCart } from '@plovista/shopify/data/cart/stored/storedCart';
import { openShop } from '@plovista/shopify/testing/openShop';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { cartProduct } from '../pages/pageParts';
import { setSettings } from '../settings';
import { visitBlocks } from './visitBlocks';

const shop = openShop(cartActions);
jest.spyOn(console, 'error').mockImplementation();

beforeAll(() => registerTable(visitBlocks));
beforeEach(() => {
  const { id: travelling_stylist_variant_id } = shop.variantOf('home-visit');
  setSettings({ traveling_stylist_amount: '₹750', travelling_stylist_variant_id });
});

const openPage = (params: ActionRecord['params'] = {}) =>
  renderPage(
    [
      { name: 'halvorn/traveling-stylist', attributes: { cartProduct } },
      { name: 'halvorn/traveling-book-stylist-modal', attributes: { cartProduct } },
    ],
    { currentAction: { action: 'OPEN_INAPP_PAGE', params } },
  );

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const choose = (name: string) => fireEvent.press(screen.getByRole('radio', { name }));
const enter = (pincode: string) => fireEvent.changeText(screen.getByLabelText('Enter Pincode'), pincode);
const day = (days: number) => dayjs().add(days, 'day');
const label = (days: number) => day(days).format('dddd D MMMM');

const visitsInBag = () =>
  (getCart()?.lines.nodes ?? []).map(({ attributes }) => {
    const { pincode, appointmentDate, appointmentSlot } = Object.fromEntries(
      attributes.map(({ key, value }) => [key, value]),
    );
    return [pincode, appointmentDate, appointmentSlot];
  });

test('a customer books an hour that is free, and can move the visit while it is in the bag', async () => {
  await shop.login();
  const booking = openPage();
  press('BOOK HOME VISIT');
  enter('411 004');
  fireEvent.press(await screen.findByRole('radio', { name: label(2) }));
  expect(screen.getAllByRole('radio', { name: /, Booked$/ })).toHaveLength(2);
  choose('3:00 PM - 5:00 PM');
  choose(label(1));
  expect(screen.queryByText(/^BOOK HOME VISIT @/)).toBeNull();
  choose('11:00 AM - 1:00 PM');
  press('BOOK HOME VISIT @ ₹750');
  await waitFor(() => press('GO TO CART'));
  expect(shop.dispatched.at(-1)).toEqual({ action: 'OPEN_CART' });
  expect(visitsInBag()).toEqual([['411004', day(1).format('YYYY-MM-DD'), '11:00 AM - 1:00 PM']]);
  expect(screen.getByRole('button', { name: 'ADDED TO THE CART' })).toBeDisabled();
  booking.unmount();

  openPage({ extraParams: { cartProduct: getCart()?.lines.nodes[0] } });
  const moved = await screen.findByRole('radio', { name: label(2) });
  expect(screen.getByRole('radio', { name: label(1) })).toBeChecked();
  fireEvent.press(moved);
  choose('7:00 PM - 9:00 PM');
  press('SAVE CHANGES');
  await screen.findByRole('button', { name: 'GO TO CART' });
  expect(visitsInBag()).toEqual([['411004', day(2).format('YYYY-MM-DD'), '7:00 PM - 9:00 PM']]);
  screen.unmount();

  // Whoever comes from a product page to look at the hours there doesn't pay for a second visit.
  openPage({ searchedTxt: '411001' });
  fireEvent.press(await screen.findByRole('radio', { name: label(3) }));
  choose('11:00 AM - 1:00 PM');
  press('SAVE CHANGES');
  await screen.findByRole('button', { name: 'GO TO CART' });
  expect(visitsInBag()).toEqual([['411001', day(3).format('YYYY-MM-DD'), '11:00 AM - 1:00 PM']]);
});

test('a visit that has sold out hides no other one in the bag', async () => {
  const variant = { node: { id: shop.variantOf('home-visit').id } };
  const add = (pincode: string) =>
    shop.run({
      action: 'ADD_TO_CART_V2',
      params: { variant, quantity: 1, customAttributes: [{ key: 'pincode', value: pincode }] },
    });
  await add('411004');
  await shop.sellOut('home-visit');
  shop.variantOf('home-visit').stock = 5;
  await add('411001');
  expect(getCart()?.lines.nodes.map(({ quantity }) => quantity)).toEqual([0, 1]);
  openPage();
  expect(screen.getByRole('button', { name: 'ADDED TO THE CART' })).toBeDisabled();
});

test('a booking opens on the first day that still has a free hour', async () => {
  await shop.login();
  const slots = ['11:00 AM - 1:00 PM'];
  const bookedSlots = [0, 1].map((days) => ({
    date: day(days).format('YYYY-MM-DD'),
    bookedTimeSlotList: slots,
  }));
  const body = { success: true, content: { slots, bookedSlots } };
  shop.backend.faults.push({ match: 'booked-slots', status: 200, body });
  openPage({ searchedTxt: '411004' });
  expect(await screen.findByRole('radio', { name: label(2) })).toBeChecked();
});

test('hours belong to their pincode, also when their answer comes late', async () => {
  await shop.login();
  // As an address may have it.
  openPage({ searchedTxt: '411 004' });
  await screen.findByText('Select Time slot');
  choose(label(1));
  choose('11:00 AM - 1:00 PM');

  shop.backend.faults.push({ match: 'pincode=400050', delay: 300 });
  enter('400050');
  expect(screen.queryByRole('button', { name: /^BOOK HOME VISIT @/ })).toBeNull();
  await waitFor(() => expect(shop.backend.requests.at(-1)?.url).toContain('pincode=400050'));
  enter('999999');
  await screen.findByText('Our stylists do not come to this pincode yet.');
  await new Promise((resolve) => setTimeout(resolve, 400));
  expect(screen.queryByText('Select Time slot')).toBeNull();
});

test('whoever gets no hours is told why', async () => {
  const getCurrentRoute = () => ({ key: 'stylist', name: 'BlockScreen' });
  navigationRef.current = { getCurrentRoute } as typeof navigationRef.current;
  const asGuest = openPage({ searchedTxt: '411004' });
  press('LOGIN');
  const redirectAction = { action: 'NAVIGATE_SCREEN', params: getCurrentRoute() };
  expect(shop.dispatched).toEqual([{ action: 'OPEN_LOGIN_PAGE', params: { redirectAction } }]);
  asGuest.unmount();

  await shop.login('kabir@halvorn.example', 'first-fitting');
  const withoutOrder = openPage({ searchedTxt: '411004' });
  expect(await screen.findByText(/^Our stylists visit customers who have shopped with us/)).toBeVisible();
  expect(shop.backend.requests.at(-1)?.url).toContain('isSizingAvailable=false');
  withoutOrder.unmount();

  await shop.login();
  for (const match of ['booked-slots', 'graphql']) {
    shop.backend.faults.push({ match, status: 500, times: 1 });
    const failing = openPage({ searchedTxt: '411004' });
    fireEvent.press(await screen.findByText('RETRY'));
    expect(await screen.findByText('Select Time slot')).toBeVisible();
    failing.unmount();
  }
});

test('the hours stay when they can’t be looked up again', async () => {
  await shop.login();
  openPage({ searchedTxt: '411004' });
  await screen.findByText('Select Time slot');
  choose(label(1));
  choose('11:00 AM - 1:00 PM');
  shop.backend.faults.push({ match: 'booked-slots', status: 500 });
  await act(() => queryClient.refetchQueries());
  expect(screen.getByRole('radio', { name: '11:00 AM - 1:00 PM' })).toBeChecked();
  expect(screen.queryByText('RETRY')).toBeNull();
});

test('a visit that lies in the past has to be moved before it is saved', async () => {
  await shop.login();
  await shop.fillBag('home-visit');
  const [line] = getCart()?.lines.nodes ?? [];
  if (!line) throw new Error('There is no visit in the bag');
  line.attributes = [
    { key: 'pincode', value: '411004' },
    { key: 'appointmentDate', value: day(-1).format('YYYY-MM-DD') },
    { key: 'appointmentSlot', value: '11:00 AM - 1:00 PM' },
  ];
  openPage({ extraParams: { cartProduct: line } });
  expect(await screen.findByRole('button', { name: 'SAVE CHANGES' })).toBeDisabled();
  choose(label(1));
  choose('11:00 AM - 1:00 PM');
  expect(screen.getByRole('button', { name: 'SAVE CHANGES' })).toBeEnabled();
});
