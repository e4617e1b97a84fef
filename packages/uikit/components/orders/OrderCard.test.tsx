import { renderBlock } from '@plovista/app/testing/page';
import { KitTheme } from '@plovista/ui/testing/KitTheme';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { OrderCard } from './OrderCard';
import { canOrderAgain } from './orderStatus';

jest.spyOn(console, 'error').mockImplementation();

test.each([
  [{ status: 'completed', can_repeat_order: true }, true],
  [{ status: 'completed' }, false],
  [{ status: 'FULFILLED', can_repeat_order: true }, false],
])('whether %j can be ordered again: %s', (order, can) => expect(canOrderAgain(order)).toBe(can));

test('an order is repeated on the page that the shop names, if it names one', async () => {
  const pages = [undefined, 'https://shop.example/pay'];
  const { dispatched } = renderBlock(OrderCard, {
    wrapper: KitTheme,
    attributes: { orderId: 7, status: 'completed', can_repeat_order: true },
    actions: { GET_REDIRECT_URL: async () => pages.shift() },
  });
  const again = async () => {
    fireEvent.press(screen.getByRole('button', { name: 'Order Again' }));
    await waitFor(() => expect(screen.getByRole('button', { name: 'Order Again' })).not.toBeBusy());
    return dispatched.at(-1);
  };
  expect(await again()).toEqual({ action: 'SHOW_MESSAGE', params: { title: 'Something went wrong' } });
  expect(await again()).toEqual({
    action: 'OPEN_IN_WEB_VIEW',
    params: { title: 'Order Again', url: 'https://shop.example/pay' },
  });
});
