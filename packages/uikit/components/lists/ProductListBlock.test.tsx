import { renderBlock } from '@plovista/app/testing/page';
import { addFilter, defaultHooks } from '@plovista/core/hooks/bus';
import { KitTheme } from '@plovista/ui/testing/KitTheme';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { ProductListBlock } from './ProductListBlock';

jest.spyOn(console, 'error').mockImplementation();

const shirt = { id: 'shirt', title: 'Linen shirt' };
const failure = 'Something went wrong, please try again';

function draw(attributes: object, blockData: object = shirt, answer: () => unknown = () => undefined) {
  const actions = { ADD_TO_CART: answer, UPDATE_CART_QUANTITY: answer, SAVE_ITEM: answer };
  return renderBlock(ProductListBlock, {
    wrapper: KitTheme,
    blockData,
    actions,
    attributes: { title: 'Linen shirt', in_stock: true, groceryMode: true, ...attributes },
  });
}

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const message = (title: string) => ({ action: 'SHOW_MESSAGE', params: { title } });

test.each([
  ['One more', () => undefined, 'ADD_TO_CART', 1, 'Cart updated', '3'],
  ['One less', () => undefined, 'UPDATE_CART_QUANTITY', 1, 'Cart updated', '1'],
  ['One more', () => ({ status: 'fail', message: 'Sold out' }), 'ADD_TO_CART', 1, 'Sold out', '2'],
  ['One less', () => Promise.reject(new Error('Offline')), 'UPDATE_CART_QUANTITY', 1, failure, '2'],
])('%s, with the answer %s', async (name, answer, action, quantity, said, shown) => {
  const { dispatched } = draw({ cartCountMaps: { shirt: 2 } }, shirt, answer);
  press(name);
  await waitFor(() =>
    expect(dispatched).toEqual([{ action, params: { product: shirt, quantity } }, message(said)]),
  );
  expect(await screen.findByTestId('quantity-count')).toHaveTextContent(shown);
});

test('a product with variants is chosen on its page', () => {
  const plovistaAction = { action: 'OPEN_PRODUCT' };
  const { dispatched } = draw({ plovistaAction }, { ...shirt, type: 'variable' });
  press('+ ADD');
  expect(dispatched).toEqual([plovistaAction]);
});

test('what is made to measure is bought on its page alone', () => {
  const plovistaAction = { action: 'OPEN_PRODUCT' };
  addFilter('product-needs-page', 'test', () => true);
  const { dispatched } = draw({ plovistaAction, cartCountMaps: { shirt: 2 } });
  press('+ ADD');
  defaultHooks.removeFilter('product-needs-page', 'test');
  expect(dispatched).toEqual([plovistaAction]);
});

test('nobody counts what is off sale', () => {
  draw({ cartCountMaps: { shirt: 2 } }, { ...shirt, tags: ['_plovista_disable_purchase'] });
  expect(screen.queryByRole('button', { name: /add|more/i })).toBeNull();
});

test('a product that is sold out is saved, and let go of', () => {
  const { dispatched } = draw({ in_stock: false, savedItemIds: { shirt: true } });
  press('Added to Wishlist');
  press('Add to wishlist');
  expect(dispatched.map(({ action }) => action)).toEqual(['REMOVE_ITEM', 'SAVE_ITEM']);
});

test('a product that could not be saved does not look so', async () => {
  const { dispatched } = draw({ in_stock: false }, shirt, () => Promise.reject(new Error('No room')));
  press('Add to wishlist');
  expect(await screen.findByText('Add to wishlist')).toBeVisible();
  expect(dispatched.at(-1)).toEqual(message('Something went wrong'));
});
