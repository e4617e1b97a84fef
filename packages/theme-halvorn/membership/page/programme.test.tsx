/*
 * Tests the membership blocks against the shop from openShop, mostly by drawing the programme's
 * page, pressing its buttons and reading the bag, the dispatched actions and the texts. Where a
 * customer matters, the login comes before the drawing, so the page starts out with that customer.
 * Entries pushed to the backend's faults make chosen requests fail or answer late.
 */
import { registerTable, renderPage } from '@plovista/app/testing/page';
import type { InAppPageRecord } from '@plovista/core/types';
import { cartActions } from '@plovista/shopify/actions/cart/cartActions';
import { getCart } from '@plovista/shopify/data/cart/stored/storedCart';
import { openShop } from '@plovista/shopify/testing/openShop';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { theme } from '../../../../shop/theme';
import { servicePages } from '../../pages/servicePages';
import { setSettings } from '../../settings';
import { membershipBlocks } from '../membershipBlocks';
import { voucherStart } from './MemberServices';

const shop = openShop(cartActions);

beforeEach(() => {
  registerTable(membershipBlocks);
  setSettings(theme.settings);
});

/**
 * A product as blockData would hold it. Its variant id is the one in the theme's settings, so
 * joining through this product and joining without one can end in the same line of the bag.
 */
const product = () => {
  const { id } = shop.variantOf('the-outfit-membership').product;
  const variants = { edges: [{ node: { id: theme.settings.membership_product_variant } }] };
  return { node: { id, title: 'The Outfit Membership', productType: 'membership', variants } };
};

/** The page without its bars, drawn at once. */
function openProgramme(options: Parameters<typeof renderPage>[1] = {}) {
  const page: InAppPageRecord = {
    attributes: { renderType: 'normal' },
    blocks: servicePages.membershipProductDetail?.blocks,
  };
  // The options are spread last, so a test can replace even the cart actions.
  return renderPage(page, { actions: cartActions, ...options });
}
/**
 * Quantity and title of the lines in the bag, or undefined when there is no cart.
 */
const inBag = () =>
  getCart()?.lines.nodes.map(({ quantity, merchandise }) => [quantity, merchandise.product.title]);
const joinButtons = () => screen.findAllByRole('button', { name: /^JOIN THE OUTFIT/ });

/**
 * With fromPDP, useProgramme passes over the page's product and sells the shop's membership
 * product.
 */
const fromMemberPrice = { action: 'OPEN_INAPP_PAGE', params: { fromPDP: true } };

test.each([
  ['the account’s menu', undefined, false],
  ['a product’s member price', fromMemberPrice, false],
  ['a link to the membership', undefined, true],
])('from %s one joins once, and is told so', async (_, currentAction, hasProduct) => {
  openProgramme({ currentAction, blockData: hasProduct ? product() : undefined });
  const buttons = await joinButtons();
  // All before the first press is drawn.
  act(() => {
    // Two buttons make four presses in one act, with no redraw between them to disable a button.
    // The bag must still end up with a quantity of 1, so the guard can't depend on drawing.
    for (const button of [...buttons, ...buttons]) fireEvent.press(button);
  });
  await screen.findByText('Item successfully added to bag');
  // Both MembershipTheOutfit and MembershipTermsAndConditions draw a JoinedModal; the title found
  // once means that no second one opened.
  expect(screen.getAllByText('The Outfit Membership')).toHaveLength(1);
  expect(inBag()).toEqual([[1, 'The Outfit Membership']]);
  fireEvent.press(screen.getByRole('button', { name: 'CONTINUE SHOPPING' }));
  for (const button of screen.getAllByRole('button', { name: 'ADDED TO THE CART' })) {
    expect(button).toBeDisabled();
  }
});

test('members see their year; towards its end they can renew it here', async () => {
  await shop.login('farhan+outfit@halvorn.example', 'ten-days-left');
  openProgramme();
  await screen.findByText(/^₹4863/);
  expect(screen.getByText('Used 7 times')).toBeVisible();
  // The number in the label is the days left in this customer's year, counted as calendar days by
  // daysUntil.
  fireEvent.press(await screen.findByRole('button', { name: 'ENDS IN 10 DAYS! RENEW NOW' }));
  await screen.findByText('Item successfully added to bag');
  expect(inBag()).toEqual([[1, 'The Outfit Membership']]);
});

test('a renewed year, or one with a month to go, has no button to renew it', async () => {
  const email = 'arjun@halvorn.example';
  const member = shop.records.customers.find((customer) => customer.email === email);
  const end = dayjs().add(30, 'day').format('YYYY-MM-DD');
  // Done before the login, so that the customer is read with the new date. The spread keeps the
  // other metafields as they were.
  if (member) member.metafields = { ...member.metafields, 'custom.membership_end_date': end };
  await shop.login();
  const { dispatched } = openProgramme();
  // getByText doesn't wait, so COPY is looked up only after the code itself has appeared.
  fireEvent.press(await screen.findByText('HALVORN500').then(() => screen.getByText('COPY')));
  expect(dispatched.at(-1)).toEqual({ action: 'COPY_TO_CLIPBOARD', text: 'HALVORN500' });
  expect(screen.getByText(`Member till ${dayjs(end).format('Do MMM, YYYY')}`)).toBeVisible();
  expect(screen.queryByRole('button', { name: /RENEW/ })).toBeNull();
});

test('a member whom the shop fails to recognise can ask again, and is not sold a second year', async () => {
  await shop.login();
  // The lookup of the customer's metafields fails, which leaves useMembership without data:
  // isUnknown stays true, and hasFailed follows once the fetch has ended.
  shop.backend.faults.push({ match: 'graphql', sent: 'metafields(identifiers', status: 500 });
  openProgramme();
  const retry = await screen.findByText('RETRY');
  // An unknown customer is not invited, as this one may well be a member already.
  expect(screen.queryByRole('button', { name: /^JOIN THE OUTFIT/ })).toBeNull();
  // Cleared before the press, or the retry would run into the same fault.
  shop.backend.faults.length = 0;
  fireEvent.press(retry);
  await screen.findByText(/^Member till/);
  expect(screen.queryByText('Something went wrong')).toBeNull();
});

test('friends and family read of the programme, and are not asked to join', async () => {
  await shop.login('leela@halvorn.example', 'cousin-of-the-tailor');
  openProgramme();
  // Awaited first, because the check for a missing button would also pass on a page that is not
  // drawn yet.
  await screen.findByText('Benefits');
  expect(screen.queryByRole('button', { name: /^JOIN THE OUTFIT/ })).toBeNull();
});

// The last two rows differ only in isRenewed: when false, the voucher counts from couponStartDate,
// 2025-01-01; when true, from the second argument, 2025-02-03.
test.each([
  [undefined, ''],
  [{ isRenewed: false, couponStartDate: '2025-01-01' }, ''],
  [{ isRenewed: false, membershipStartDate: '2024-12-01', couponStartDate: '2025-01-01' }, '1st Jan, 2025'],
  [{ isRenewed: true, membershipStartDate: '2024-12-01', couponStartDate: '2025-01-01' }, '3rd Feb, 2025'],
])('for coupons %j the voucher counts from "%s"', (coupons, start) => {
  expect(voucherStart(coupons, '2025-02-03')).toBe(start);
});

test('privileges keep the order of the catalogue, and each unfolds by itself', async () => {
  // Late answers may come in another order than they were asked for, and the titles must still
  // follow the ids in the metafield.
  shop.backend.faults.push({ match: 'graphql', delay: 40, times: 4 });
  openProgramme();
  await screen.findByText('Membership Privileges');
  const titles = ['Member prices', 'Free alterations', 'First choice of cloth', 'A birthday present'];
  // Anchored at both ends to match whole titles only. The matches come in the order of the drawn
  // tree, which is what the next check compares.
  const shown = screen.getAllByText(new RegExp(`^(${titles.join('|')})$`));
  expect(shown.map(({ props }) => props.children)).toEqual(titles);
  fireEvent.press(screen.getByText('First choice of cloth'));
  expect(screen.getAllByRole('button', { expanded: true })).toHaveLength(1);
  expect(screen.getByText(/shown to members two days before/)).toBeVisible();
});

test('a customer shares each gift card by its code; the next customer does not see them', async () => {
  await shop.login();
  const { dispatched } = renderPage([{ name: 'plovista/membership-popup' }]);
  fireEvent.press(await screen.findByRole('button', { name: 'Share LINEN15' }));
  const [shared] = dispatched;
  expect(shared).toMatchObject({ action: 'SHARE_ITEM', params: { url: '' } });
  expect(shared?.params?.message).toContain(
    'CODE *LINEN15*. The gift of custom-made, from *Arjun Mehta* to you.',
  );
  // The next customer's request fails, so no new answer replaces the last one. LINEN15 must go all
  // the same, since useCoupons compares the customerId kept with the answer to the one now logged
  // in.
  shop.backend.faults.push({ match: 'getCustomerCoupons', status: 500 });
  await act(() => shop.login('kabir@halvorn.example', 'first-fitting'));
  await waitFor(() => expect(screen.queryByText('LINEN15')).toBeNull());
});
