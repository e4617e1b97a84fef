import { renderOnPage } from '@plovista/app/testing/onPage';
import { KitTheme } from '@plovista/ui/testing/KitTheme';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { CheckoutButton } from './CheckoutButton';

const total = { amount: '4980.0', currencyCode: 'INR' };
const cart = { id: 'cart', totalQuantity: 3, estimatedCost: { totalAmount: total }, lines: { nodes: [] } };
const button = () => screen.getByRole('button', { name: /^View Cart/ });

test('the bar tells what is in the bag, and strikes out only another subtotal', () => {
  const bar = (subtotalAmount: string) => (
    <CheckoutButton showSubTotalAmount totalPrice="4980" subtotalAmount={subtotalAmount} />
  );
  renderOnPage(bar('4980'), { blockData: cart, wrapper: KitTheme });
  expect(screen.getByTestId('checkout-button-items-count')).toHaveTextContent('3 Items');
  expect(screen.getByTestId('checkout-button-total-amount')).toHaveTextContent(/4980/);
  expect(screen.queryByText('4980')).toBeNull();
  screen.rerender(bar('5980'));
  expect(screen.getByText('5980')).toBeVisible();
});

test('presses wait for the first to end, however it ends', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  let fail = (_: Error) => {};
  const onPress = jest.fn(
    () =>
      new Promise((_, reject) => {
        fail = reject;
      }),
  );
  renderOnPage(<CheckoutButton onPress={onPress} />, { blockData: cart, wrapper: KitTheme });
  fireEvent.press(button());
  fireEvent.press(button());
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(button()).toBeBusy();
  await act(async () => fail(new Error('Offline')));
  expect(button()).not.toBeBusy();
  fireEvent.press(button());
  expect(onPress).toHaveBeenCalledTimes(2);
});
