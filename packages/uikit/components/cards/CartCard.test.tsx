import { renderBlock } from '@plovista/app/testing/page';
import { addFilter } from '@plovista/core/hooks/bus';
import { cartActions } from '@plovista/shopify/actions/cart/cartActions';
import { convertLineItems } from '@plovista/shopify/data/cart/shown/legacyCart';
import { getCart } from '@plovista/shopify/data/cart/stored/storedCart';
import { openShop } from '@plovista/shopify/testing/openShop';
import { KitTheme } from '@plovista/ui/testing/KitTheme';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { CartCard } from './CartCard';

const shop = openShop(cartActions);

test.each([
  ['the cart', (node: object) => ({ node })],
  ['the older checkout', convertLineItems],
])('a line of %s is counted and removed', async (_, read) => {
  const bag = await shop.fillBag('silk-knit-tie');
  const [line] = bag.lines.nodes;
  if (!line) throw new Error('The bag is empty');
  renderBlock(CartCard, { wrapper: KitTheme, blockData: read(line), attributes: { count: 1 } });
  expect(screen.getByText('Silk Knit Tie')).toBeOnTheScreen();

  fireEvent.press(screen.getByRole('button', { name: 'One more' }));
  await waitFor(() => expect(getCart()?.lines.nodes[0]?.quantity).toBe(2));
  fireEvent.press(screen.getByRole('button', { name: 'Remove Silk Knit Tie' }));
  await waitFor(() => expect(getCart()?.lines.nodes[0]).toBeUndefined());
});

test('a line that has sold out says so, and can only leave', async () => {
  await shop.fillBag('silk-knit-tie');
  await shop.sellOut('silk-knit-tie');
  const [node] = getCart()?.lines.nodes ?? [];
  renderBlock(CartCard, { wrapper: KitTheme, blockData: { node }, attributes: { count: 0 } });
  expect(screen.getByText('Out of Stock')).toBeOnTheScreen();
  expect(screen.queryByText(/₹|INR/)).toBeNull();
  expect(screen.getAllByRole('button')).toEqual([
    screen.getByRole('button', { name: 'Remove Silk Knit Tie' }),
  ]);
});

test('without a line, a card shows what it is told, and a plug-in’s view in place of its note', () => {
  const attributes = { title: 'Polo', isFreeGift: true, regularPrice: '₹ 990', specialText: 'Two left' };
  const draw = () => renderBlock(CartCard, { wrapper: KitTheme, attributes });
  const { unmount } = draw();
  for (const text of ['Polo', 'Free', '₹ 990', 'Two left']) expect(screen.getByText(text)).toBeOnTheScreen();
  expect(screen.queryByRole('button')).toBeNull();
  unmount();

  addFilter('plovista-cart-product-card-review-special-text', 'test', () => () => <Text>Rated 4.8</Text>);
  draw();
  expect(screen.getByText('Rated 4.8')).toBeOnTheScreen();
  expect(screen.queryByText('Two left')).toBeNull();
});
