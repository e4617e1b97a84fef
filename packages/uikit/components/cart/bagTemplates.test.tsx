import { renderBlock } from '@plovista/app/testing/page';
import { KitTheme } from '@plovista/ui/testing/KitTheme';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { CartRedeem } from './CartRedeem';
import { RadioSelect } from './RadioSelect';

jest.spyOn(console, 'error').mockImplementation();
const wrapper = KitTheme;
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

test('points are redeemed only where the answer says so, and given back', async () => {
  const redeem_applied = { coupon: 'P5', discount_display: '5 points' };
  const answers: unknown[] = [undefined, { status: 'success' }, { redeem_applied }];
  const { page, dispatched } = renderBlock(CartRedeem, {
    wrapper,
    attributes: { redeem_applied: '{{pageState.cartResponse.redeem_applied}}' },
    actions: { APPLY_REDEEM: async () => answers.shift(), REMOVE_REDEEM: async () => ({}) },
  });
  press('Redeem Points');
  fireEvent.changeText(screen.getByLabelText('Enter Coupon Code'), 'P5');
  for (const failures of [1, 2]) {
    press('Apply');
    await waitFor(() =>
      expect(dispatched.filter(({ action }) => action === 'SHOW_MESSAGE')).toHaveLength(failures),
    );
    await waitFor(() => expect(screen.getByRole('button', { name: 'Apply' })).not.toBeBusy());
    expect(page().cartResponse).toBeUndefined();
  }
  press('Apply');
  expect(await screen.findByText('5 POINTS redeemed')).toBeOnTheScreen();

  press('Remove 5 points');
  await screen.findByLabelText('Enter Coupon Code');
  expect(dispatched.at(-1)).toEqual({ action: 'REMOVE_REDEEM', params: { coupon: 'P5' } });
});

const edges = ['Monthly', 'Yearly'].map((name) => ({ node: { sellingPlan: { id: name, name } } }));

test.each([
  ['once or by a plan', { data: { edges } }, null, 2],
  ['by a plan alone', { data: { edges }, hideDefault: 'true' }, 'Monthly', 1],
  ['once, where there are no plans', { hideDefault: 'true' }, null, 1],
])('a product is bought %s', (_, attributes, plan, ways) => {
  const { page } = renderBlock(RadioSelect, { wrapper, attributes });
  expect(page().subscrtiption).toBe(plan);
  expect(screen.getAllByRole('radio')).toHaveLength(ways);
});

test('whoever subscribes does so by the first plan, until another way is chosen', () => {
  const { page } = renderBlock(RadioSelect, { wrapper, attributes: { data: { edges } } });
  fireEvent.press(screen.getByRole('radio', { name: 'Subscribe' }));
  expect(page().subscrtiption).toBe('Monthly');
  fireEvent.press(screen.getByRole('radio', { name: 'One Time purchase' }));
  expect(page().subscrtiption).toBeNull();
});
