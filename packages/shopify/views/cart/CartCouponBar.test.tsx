import { renderBlock } from '@plovista/app/testing/page';
import { registerFilterDataSource } from '@plovista/core/dataSources/registerDataSources';
import type { ActionRecord } from '@plovista/core/types';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { CartCouponBar } from './CartCouponBar';

const names = (dispatched: ActionRecord[]) => dispatched.map(({ action }) => action);

beforeAll(registerFilterDataSource);

test('the bar leads to the coupons, and takes off the one that is applied', async () => {
  const { dispatched, page } = renderBlock(CartCouponBar);
  fireEvent.press(await screen.findByRole('button', { name: /Apply Coupon/ }));
  await waitFor(() => expect(names(dispatched)).toEqual(['OPEN_CART_COUPON_LIST']));

  const withCode = (applicable: boolean) => ({ discountCodes: [{ code: 'LINEN10', applicable }] });
  await act(async () => page().setBlockData(withCode(false)));
  expect(screen.getByText('Apply Coupon')).toBeVisible();
  await act(async () => page().setBlockData(withCode(true)));
  fireEvent.press(screen.getByRole('button', { name: 'Remove LINEN10' }));
  expect(screen.getByRole('button', { name: 'Remove LINEN10' })).toBeBusy();
  await waitFor(() => expect(screen.getByRole('button', { name: 'Remove LINEN10' })).not.toBeBusy());
  expect(dispatched.at(-1)).toMatchObject({ action: 'REMOVE_COUPON', params: { coupon: 'LINEN10' } });
});
