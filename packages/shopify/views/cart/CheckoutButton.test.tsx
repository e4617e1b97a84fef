import { renderBlock } from '@plovista/app/testing/page';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { CheckoutButton } from './CheckoutButton';

const blockData = {
  totalQuantity: 3,
  estimatedCost: { totalAmount: { amount: '4980', currencyCode: 'INR' } },
};
const button = () => screen.getByRole('button');

test.each([
  ['type-1', '1', '5980', true],
  ['type-1', true, '4980', false],
  ['type-2', '1', '5980', false],
  ['type-2', true, '5980', true],
  ['type-2', true, '4980', false],
])('%s with %j strikes out %s: %s', (type, showSubTotalAmount, subtotalAmount, isStruck) => {
  const attributes = { type, showSubTotalAmount, subtotalAmount, totalPrice: '4980' };
  renderBlock(CheckoutButton, { attributes, blockData });
  expect(screen.getByTestId('checkout-button-items-count')).toHaveTextContent('3 Items');
  expect(screen.queryByText(subtotalAmount) !== null).toBe(isStruck);
});

test.each(['type-1', 'type-2'])(
  '%s runs its action once, and is free again when that fails',
  async (type) => {
    jest.spyOn(console, 'error').mockImplementation();
    let fail = (_: Error) => {};
    const START_CHECKOUT = () =>
      new Promise<never>((_, reject) => {
        fail = reject;
      });
    const { dispatched } = renderBlock(CheckoutButton, {
      attributes: { type, plovistaAction: { action: 'START_CHECKOUT' } },
      blockData,
      actions: { START_CHECKOUT },
    });
    fireEvent.press(button());
    fireEvent.press(button());
    expect(button()).toBeBusy();
    await act(async () => fail(new Error('Offline')));
    expect(dispatched.map(({ action }) => action)).toEqual(['START_CHECKOUT']);
    expect(button()).not.toBeBusy();
  },
);

test('a checkout that starts elsewhere holds the wide bar', () => {
  renderBlock(CheckoutButton, { blockData, pageState: { isCheckoutButtonLoading: true } });
  expect(button()).toBeDisabled();
});
