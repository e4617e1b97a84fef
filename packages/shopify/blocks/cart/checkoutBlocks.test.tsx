import { registerTable, renderPage } from '@plovista/app/testing/page';
import { plovistaFunctions } from '@plovista/core/functions/plovistaFunctions';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { cartBlocks } from './cartBlocks';

beforeAll(() => registerTable(cartBlocks));

interface Verdict {
  valid: boolean;
  message?: string;
  disable_checkout?: boolean;
}

describe('the message of a cart', () => {
  const answers: ((verdict: Verdict) => void)[] = [];
  beforeAll(() =>
    plovistaFunctions.registerPlovistaFn({
      trigger: 'plovista-checkout-messages',
      namespace: 'test',
      fn: () => new Promise<Verdict>((resolve) => answers.push(resolve)),
    }),
  );
  beforeEach(() => {
    answers.length = 0;
  });

  const cartOf = (totalQuantity: number) => ({ id: 'cart', totalQuantity, lines: { nodes: [] } });
  const open = () => renderPage([{ name: 'shopify/cart-message' }], { blockData: cartOf(1) });
  const answer = (check: number, verdict: Verdict) => act(async () => answers[check]?.(verdict));

  it('says why it may not check out, until it may', async () => {
    const { page } = open();
    await answer(0, { valid: false });
    expect(screen.getByText('Unable to checkout')).toBeTruthy();
    expect(page().canCheckout).toBeUndefined();

    act(() => page().setBlockData(cartOf(2)));
    await answer(1, { valid: false, message: 'At most one tie', disable_checkout: true });
    expect(screen.getByText('At most one tie')).toBeTruthy();
    expect(page().canCheckout).toBe(false);

    act(() => page().setBlockData(cartOf(1)));
    await answer(2, { valid: true });
    expect(screen.queryByText('At most one tie')).toBeNull();
    expect(page().canCheckout).toBe(true);
  });

  it('goes by the cart as it is now, also when the check of an older one answers last', async () => {
    const { page } = open();
    act(() => page().setBlockData(cartOf(2)));
    await answer(1, { valid: true });
    await answer(0, { valid: false, disable_checkout: true });
    expect(screen.queryByText('Unable to checkout')).toBeNull();
    expect(page().canCheckout).toBe(true);
  });
});

test.each(['type-1', 'type-2'])(
  'the bar of %s starts the checkout, and can do so again when that fails',
  async (type) => {
    const START_CHECKOUT = jest.fn().mockRejectedValue(new Error('offline'));
    jest.spyOn(console, 'error').mockImplementation();
    renderPage([{ name: 'shopify/checkout-button', attributes: { type, viewCartText: 'View Cart' } }], {
      actions: { START_CHECKOUT },
    });
    const bar = () => screen.getByRole('button', { name: /^Checkout/ });
    fireEvent.press(bar());
    fireEvent.press(bar());
    await waitFor(() => expect(bar()).toBeEnabled());
    fireEvent.press(bar());
    await waitFor(() => expect(START_CHECKOUT).toHaveBeenCalledTimes(2));
  },
);
