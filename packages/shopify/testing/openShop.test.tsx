import { renderBlock } from '@plovista/app/testing/page';
import type { BlockViewProps } from '@plovista/app/types';
import { fireEvent, screen, waitForElementToBeRemoved } from '@testing-library/react-native';
import { Text } from 'react-native';
import { cartActions } from '../actions/cart/cartActions';
import { useCart } from '../data/cart/shown/useCart';
import { useCartProduct } from '../hooks/cart/useCartProduct';
import { openShop } from './openShop';

const shop = openShop(cartActions);

function Line({ line, onAction }: { line: object } & Pick<BlockViewProps, 'onAction'>) {
  const { title, onRemoveItem } = useCartProduct({ blockData: line, onAction });
  return <Text onPress={() => void onRemoveItem()}>{title}</Text>;
}

const BagLines = ({ onAction }: BlockViewProps) =>
  useCart({ onAction }).lines.map((line) => <Line key={line.id} line={line} onAction={onAction} />);

test('a customer takes a product out of the bag', async () => {
  await shop.login();
  const blockData = await shop.fillBag('silk-knit-tie', 'navy-pique-polo');
  const { dispatched } = renderBlock(BagLines, { pageId: 'cartPageCheckout', blockData });
  const tie = shop.variantOf('silk-knit-tie').product.title;
  fireEvent.press(screen.getByText(tie));
  await waitForElementToBeRemoved(() => screen.queryByText(tie));
  expect(screen.getByText(shop.variantOf('navy-pique-polo').product.title)).toBeTruthy();
  expect(dispatched[0]?.action).toBe('UPDATE_CART_V2');
  expect([...shop.records.carts.values()].map(({ lines }) => lines.length)).toEqual([1]);
});
