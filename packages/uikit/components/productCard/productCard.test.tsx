import { renderHookOnPage } from '@plovista/app/testing/onPage';
import { registerViews, renderBlock } from '@plovista/app/testing/page';
import type { BlockViewProps, OnAction } from '@plovista/app/types';
import { addFilter } from '@plovista/core/hooks/bus';
import type { ActionRecord, UnknownRecord } from '@plovista/core/types';
import { configureShop } from '@plovista/shopify/testing/configureShop';
import { KitTheme } from '@plovista/ui/testing/KitTheme';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ProductGridBlock } from './ProductGridBlock';
import { useProductHook } from './useProductHook';

let design = 'type-1';
addFilter('product-list-type', 'test', () => design);
beforeEach(() => configureShop());

const price = { amount: '900.00', currencyCode: 'INR' };
const shirt = (sizes: string[], more: UnknownRecord = {}) => ({
  node: {
    id: 'shirt',
    title: 'Linen Shirt',
    variants: { edges: sizes.map((id) => ({ node: { id, availableForSale: true, price } })) },
    priceRange: { minVariantPrice: price },
    ...more,
  },
});

const draw = (attributes: object, blockData: unknown, innerBlocks?: BlockViewProps['innerBlocks']) =>
  renderBlock(ProductGridBlock, { wrapper: KitTheme, attributes, blockData, innerBlocks });
const press = (name: string) => act(async () => fireEvent.press(screen.getByRole('button', { name })));

const noPurchase = { tags: ['_plovista_disable_purchase'] };

test.each([
  ['one size', shirt(['S']), { groceryMode: true }, '+ ADD', 'ADD_TO_CART_V2'],
  ['sizes to choose from', shirt(['S', 'M']), { groceryMode: true }, '+ ADD', 'OPEN_PRODUCT_DETAIL'],
  ['a button below', shirt(['S']), { addtocartButton: true }, 'ADD TO CART', 'ADD_TO_CART_V2'],
  ['a button on the picture', shirt(['S']), { easyAddCart: 1 }, 'Add to Cart, Linen Shirt', 'ADD_TO_CART_V2'],
  [
    'the same, and sizes',
    shirt(['S', 'M']),
    { easyAddCart: 1 },
    'Add to Cart, Linen Shirt',
    'OPEN_PRODUCT_DETAIL',
  ],
  ['nothing left', shirt([]), { groceryMode: true, wishList: true }, 'Add to Wishlist', 'ADD_WISHLIST'],
])('the first design, with %s', async (_, product, attributes, button, action) => {
  design = 'anything else';
  const { dispatched } = draw(attributes, product);
  await press(button);
  expect(dispatched[0]).toMatchObject({ action });
});

test.each([
  ['is sold out', shirt([])],
  ['is not for sale', shirt(['S'], noPurchase)],
])('nobody can buy what %s', (_, product) => {
  for (design of ['type-1', 'type-2']) {
    for (const groceryMode of [true, false]) {
      draw({ groceryMode, addtocartButton: true, easyAddCart: true }, product);
      expect(screen.queryByRole('button', { name: /add/i })).toBeNull();
      screen.unmount();
    }
  }
});

test('the third design shows what its attributes tell, with blocks around it', async () => {
  design = 'type-3';
  registerViews({
    'test/label': ({ attributes }: BlockViewProps<{ text?: string }>) => <Text>{attributes.text}</Text>,
  });
  const slot = (slotId: string, text: string) => ({
    name: 'test/slot',
    attributes: { slotId },
    innerBlocks: [{ name: 'test/label', clientId: text, attributes: { text } }],
  });
  const item = { node: { id: 'other' } };
  const { dispatched } = draw(
    {
      id: 'shirt',
      title: 'Linen Shirt',
      salePrice: '₹ 900',
      regularPrice: '₹ 1200',
      onSale: true,
      wishList: 1,
      savedItemIds: { shirt: true },
      plovistaAction: { action: 'OPEN_PAGE' },
    },
    item,
    [
      slot('top-left', 'New'),
      slot('top-left', 'Never'),
      slot('above-title', 'Slim'),
      slot('below-title', 'Soon'),
    ],
  );
  for (const text of ['New', 'Slim', 'Out of Stock', 'Linen Shirt', '₹ 900', '₹ 1200', 'Soon']) {
    expect(screen.getByText(text)).toBeOnTheScreen();
  }
  expect(screen.queryByText('Never')).toBeNull();
  await press('Forget Linen Shirt');
  await press('Save Linen Shirt');
  await press('Linen Shirt, ₹ 900, ₹ 1200, Out of Stock');
  const params = { item, id: 'shirt' };
  expect(dispatched).toEqual([
    { action: 'REMOVE_ITEM', params },
    { action: 'SAVE_ITEM', params },
    { action: 'OPEN_PAGE' },
  ]);
});

test('a product is counted from what the page knows of the bag, and chosen where it has variants', async () => {
  const run = jest.fn(async (_: ActionRecord) => undefined);
  const attributes = { id: 'shirt', cartCountMaps: { shirt: 2 }, plovistaAction: { action: 'OPEN_PAGE' } };
  const { result, rerender } = renderHookOnPage(
    ({ productType }: { productType?: string }) =>
      useProductHook({ attributes: { ...attributes, productType }, onAction: run as OnAction }),
    { initialProps: {} },
  );
  await act(async () => result.current.onQuantityChange(3));
  const params = { product: undefined, quantity: 1, fromList: true };
  const said = { title: 'Cart updated', buttonTitle: 'View Cart', buttonAction: { action: 'OPEN_CART' } };
  expect(run.mock.calls).toEqual([
    [{ action: 'ADD_TO_CART', params }],
    [{ action: 'SHOW_MESSAGE', params: said }],
  ]);
  expect(result.current.currentQuantity).toBe(3);

  run.mockClear();
  rerender({ productType: 'variable' });
  await act(async () => result.current.onAddtoCart({ quantity: 4 }));
  expect(run.mock.calls.map(([{ action }]) => action)).toEqual(['SHOW_MESSAGE', 'OPEN_PAGE']);
});
