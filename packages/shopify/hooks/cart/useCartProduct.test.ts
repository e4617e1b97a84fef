import type { OnAction } from '@plovista/app/types';
import { addFilter, defaultHooks } from '@plovista/core/hooks/bus';
import { onEvent } from '@plovista/core/hooks/events';
import { dispatchTo } from '@plovista/core/testing/dispatchTo';
import { act, renderHook } from '@testing-library/react-native';
import { cartActions } from '../../actions/cart/cartActions';
import { getCart } from '../../data/cart/stored/storedCart';
import { openShop } from '../../testing/openShop';
import { type CartLineItemState, useCartProduct } from './useCartProduct';

const shop = openShop(cartActions);
const logged = jest.spyOn(console, 'error').mockImplementation();

const bag = () =>
  (getCart()?.lines.nodes ?? []).map(({ quantity, merchandise }) => [quantity, merchandise.id]);
const names = () => shop.dispatched.splice(0).map(({ action }) => action);

/** Puts a polo into the bag, and draws its line as the page of the bag does. */
async function openLine(onAction: OnAction = dispatchTo(shop.run)) {
  const polo = shop.records.products.find(({ handle }) => handle === 'navy-pique-polo');
  const [first, second] = polo?.variants.filter(({ stock }) => stock > 2) ?? [];
  if (!first || !second) throw new Error('The shop has too few polos');
  await shop.run({ action: 'ADD_TO_CART_V2', params: { variant: { node: { id: first.id } } } });
  shop.dispatched.length = 0;
  const line = () => getCart()?.lines.nodes[0];
  const { result, rerender } = renderHook((blockData) => useCartProduct({ onAction, blockData }), {
    initialProps: line(),
  });
  const run = async (operate: (line: CartLineItemState) => unknown) => {
    let answer: unknown;
    await act(async () => {
      answer = await operate(result.current);
    });
    if (line()) rerender(line());
    return answer;
  };
  return { result, run, first, second };
}

test('a stepper sends one change at a time, and stops at its limits', async () => {
  const { result, run, first } = await openLine();
  await run((line) => Promise.all([line.increaseQuantity(), line.increaseQuantity()]));
  expect(names()).toEqual(['UPDATE_CART_V2']);
  expect(bag()).toEqual([[2, first.id]]);
  expect(result.current).toMatchObject({ quantity: 2, quantityLoading: false });

  addFilter('max-quantity-cart', 'test', () => 4);
  await run((line) => line.onQuantityChange(2));
  shop.dispatched.length = 0;
  await run((line) => line.increaseQuantity(3));
  defaultHooks.removeFilter('max-quantity-cart', 'test');
  expect(shop.messages()).toEqual(['The maximum quantity for this product has been reached']);
  expect(names()).toEqual(['SHOW_MESSAGE']);

  await run((line) => line.decreaseQuantity(5));
  expect(shop.dispatched[0]?.params?.quantity).toBe(0);
  expect(bag()).toEqual([]);
});

test('the shopper reads why the shop refuses a change', async () => {
  const { result, run, first } = await openLine();
  const answer = await run((line) => line.onQuantityChange(first.stock + 1));
  const message = expect.stringMatching(/\w/);
  expect(answer).toEqual({ status: 'fail', message });
  expect(shop.messages()).toEqual([(answer as { message: string }).message]);
  expect(result.current.quantityLoading).toBe(false);
});

test('a change that fails leaves the line as it is', async () => {
  const shown: unknown[] = [];
  const { result, run, second } = await openLine(async ({ action, params }) => {
    if (action !== 'SHOW_MESSAGE') throw new Error('Offline');
    shown.push(params?.title);
  });
  await run((line) => line.increaseQuantity());
  await run((line) => line.onRemoveItem());
  expect(shown.splice(0)).toEqual(Array(2).fill('Something went wrong, please try again'));
  expect(await run((line) => line.updateLineItemVariant({ variantId: second.id }))).toBeUndefined();
  expect(shown).toEqual([]);
  expect(logged).toHaveBeenCalledTimes(3);
  expect(result.current).toMatchObject({
    quantity: 1,
    quantityLoading: false,
    removeLoading: false,
    variantUpdateLoading: false,
  });
});

test('a line takes another variant, leads to its product, and leaves the bag', async () => {
  const removed = jest.fn();
  onEvent('removeFromCart', removed);
  const { result, run, first, second } = await openLine();
  const swap = (customAttributes?: { key: string; value: string }[]) =>
    run((line) => line.updateLineItemVariant({ variantId: second.id, customAttributes }));
  expect(await swap([{ key: 'Monogram', value: 'AP' }])).toMatchObject({ status: 'success' });
  await swap();
  expect(bag()).toEqual([[1, second.id]]);
  expect(result.current.customAttributes).toMatchObject([{ key: 'Monogram', value: 'AP' }]);

  shop.dispatched.length = 0;
  const productId = first.product.id;
  await run((line) => line.openProduct());
  await run((line) => line.openProduct({ extraParams: { from: 'bag' } }));
  expect(shop.dispatched.splice(0)).toEqual([
    { action: 'OPEN_PRODUCT', productId, params: {} },
    { action: 'OPEN_PRODUCT', productId, params: { extraParams: { from: 'bag' } } },
  ]);

  const { title, variant } = result.current;
  await run((line) => line.onRemoveItem());
  expect(removed).toHaveBeenCalledWith({
    currency: 'INR',
    price: expect.any(String),
    title,
    id: productId,
    variant,
  });
  expect(bag()).toEqual([]);
});
