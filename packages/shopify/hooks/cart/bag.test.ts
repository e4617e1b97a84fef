/*
 * Tests the hooks around the bag: the stored cart and checkout, attributes of a line, the order
 * note, free gifts, and changes to the cart from any page. State is put straight into the app's
 * storage or the page, and the hooks are read from a rendered page. The central action handler is
 * mocked, so cart changes do not reach a shop; the tests set its answers and look at the actions
 * it was given.
 */
import { handleAction } from '@plovista/app/actions/handleAction';
import { renderHookOnPage } from '@plovista/app/testing/onPage';
import { addFilter, defaultHooks } from '@plovista/core/hooks/bus';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { storeAnyway } from '@plovista/core/testing/storeAnyway';
import type { UnknownRecord } from '@plovista/core/types';
import { act, renderHook } from '@testing-library/react-native';
import { useLocalCart, useShopifyCart } from './storedCarts';
import { useCartActions } from './useCartActions';
import { useCartLineItem } from './useCartLineItem';
import { useFreeGift } from './useFreeGift';
import { useCartLineItemAttributes, useLineItemAttributes } from './useLineItemAttributes';
import { useOrderNote } from './useOrderNote';

jest.mock('@plovista/app/actions/handleAction');
const dispatch = jest.mocked(handleAction);

// Clears the recorded calls but not the answers that were set, so a test that depends on an answer
// sets its own.
beforeEach(() => jest.clearAllMocks());

const money = (amount: string) => ({ amount, currencyCode: 'INR' });

test('the bag comes in its older shape too, which stays the same record while it does', () => {
  appStorageApi().setState({ shopifyCart: null });
  const { result, rerender } = renderHook(useLocalCart);
  expect(result.current.cart).toBeNull();
  act(() => storeAnyway({ shopifyCart: { id: 'c', checkoutUrl: 'https://pay.example' } }));
  const { cart } = result.current;
  expect(cart).toMatchObject({ id: 'c', webUrl: 'https://pay.example' });
  // A change elsewhere in the storage must not build the older shape anew; the check below is for
  // the same object, not an equal one.
  act(() => appStorageApi().setState({ language: 'ar' }));
  rerender({});
  expect(result.current.cart).toBe(cart);
});

test('the older checkout tells what it would come to without savings', () => {
  const edge = (price: string, before: string | null, quantity: number, discount: string) => ({
    node: {
      title: 'Polo',
      quantity,
      variant: {
        price: money(price),
        compareAtPrice: before && money(before),
        image: { url: 'https://cdn.example/polo.jpg' },
      },
      discountAllocations: [{ allocatedAmount: money(discount) }],
    },
  });
  // The total takes the price before savings where there is one: 2 times 1000 plus 1 times 200 is
  // 2200. The discount of 100 and the checkout's own total of 1600.40 play no part in it, and the
  // quantity is 2 plus 1.
  const edges = [edge('750.00', '1000.00', 2, '100.00'), edge('200.00', null, 1, '0.0')];
  storeAnyway({ checkout: { totalPrice: money('1600.40'), lineItems: { edges } } });
  const { result } = renderHook(useShopifyCart);
  expect(result.current).toMatchObject({ lineItems: edges, totalQuantity: 3, cartTotal: 2200 });
  expect(result.current.cartTotalPriceWithCurrency).toBe('INR 2200');
  const [lineItem] = edges;
  if (!lineItem) throw new Error('The checkout has lost its lines');
  expect(renderHook(() => useCartLineItem({ lineItem })).result.current).toEqual({
    title: 'Polo',
    imageUrl: 'https://cdn.example/polo.jpg',
  });
  // A checkout without lines or a total counts as empty, rather than making the hook throw.
  act(() => appStorageApi().setState({ checkout: {} }));
  expect(result.current).toMatchObject({ lineItems: [], totalQuantity: 0, cartTotal: 0 });
});

test('what is picked for a line keeps what was picked before', () => {
  const { result, page } = renderHookOnPage(() => ({
    all: useCartLineItemAttributes(),
    one: useLineItemAttributes('Monogram'),
  }));
  expect([result.current.all.lineItemAttributes, result.current.one[0]]).toEqual([{}, '']);
  // Both setters come from the same drawing, so neither has seen the other's value. That both
  // values survive shows that each is added to the page's state as it is at that moment.
  act(() => {
    const { all, one } = result.current;
    one[1]('AP');
    all.setAttributes({ Collar: 'Band' });
  });
  expect(page()._lineItemAttributes).toEqual({ Monogram: 'AP', Collar: 'Band' });
  expect(result.current.one[0]).toBe('AP');
});

test('a note is sent, and shown on the page of the bag', async () => {
  storeAnyway({ shopifyCart: { note: 'Ring twice' } });
  const onAction = jest.fn(async () => undefined);
  const { result } = renderHook(() => useOrderNote({ onAction, fromCart: true }));
  expect(result.current.note).toBe('Ring twice');
  // An empty note is sent like any other, in place of the one that was stored.
  await result.current.setOrderNote('');
  expect(onAction).toHaveBeenCalledWith({
    action: 'ADD_ORDER_NOTE',
    params: { orderNote: '', shouldUpdateBlockData: true },
  });
});

describe('free gifts', () => {
  const offer = 'get-free-gifts';
  // Filters belong to the shared hooks and would outlive the test that added them.
  afterEach(() => void defaultHooks.removeFilter(offer, 'test'));

  test('end as none where nobody offers any', async () => {
    const { result } = renderHookOnPage(useFreeGift);
    expect(result.current).toEqual({ loading: true });
    // Does nothing itself, but gives the pending promise time to settle and the hook time to
    // redraw.
    await act(async () => {});
    expect(result.current).toEqual({ loading: false });
  });

  test('are those for the cart as it is now', async () => {
    const answers: ((gifts: UnknownRecord) => void)[] = [];
    // Each request leaves its resolver in the list, so the test decides the order of the answers:
    // entry 0 belongs to cart a and entry 1 to cart b.
    addFilter(offer, 'test', () => new Promise((resolve) => answers.push(resolve)));
    const { result, page } = renderHookOnPage(useFreeGift, { blockData: { id: 'a' } });
    await act(async () => page().setBlockData({ id: 'b' }));
    await act(async () => answers[1]?.({ nextFreeGifts: [{ message: 'Add ₹200' }] }));
    // The answer for the former cart comes last and must not replace the gifts already shown for
    // the present one.
    await act(async () => answers[0]?.({ nextFreeGifts: [] }));
    expect(result.current).toEqual({ loading: false, nextFreeGifts: [{ message: 'Add ₹200' }] });
  });
});

describe('a change from any page', () => {
  const lineItemsToRemove = ['line-1'];

  test('shows the new bag, and leads to it, where that is asked for', async () => {
    const answer = { status: 'success', cartResponse: { id: 'c' } };
    dispatch.mockResolvedValue(answer);
    const { result, page } = renderHookOnPage(useCartActions);
    await act(async () => expect(await result.current.manageCart({ lineItemsToRemove })).toBe(answer));
    expect(dispatch.mock.calls.map(([action]) => action)).toEqual([
      { action: 'MANAGE_CART', params: { lineItemsToRemove } },
    ]);
    // Without being asked to, the hook leaves the page's data alone, even though the answer
    // brought a cart.
    expect(page().blockData).toEqual({});

    const options = { showMessage: true, openCartOnComplete: true, updateCartPageStateRequired: true };
    await act(async () => void (await result.current.manageCart({ lineItemsToRemove, ...options })));
    // The first call belongs to the change above and is skipped. Exactly two must follow, the
    // change and then the opening of the bag.
    expect(dispatch.mock.calls.slice(1).map(([action]) => action)).toMatchObject([
      { action: 'MANAGE_CART', params: { lineItemsToRemove, showMessage: true } },
      { action: 'OPEN_INAPP_PAGE', pageId: 'cartPageCheckout' },
    ]);
    expect(page().blockData).toEqual({ id: 'c' });
  });

  test('fails to its caller, and is over then', async () => {
    let fail = () => {};
    dispatch.mockReturnValue(
      new Promise((_, reject) => {
        // The promise runs this function at once, so the placeholder is already replaced when the
        // hook makes its change.
        fail = () => reject(new Error('Offline'));
      }),
    );
    const { result } = renderHookOnPage(useCartActions);
    let change: Promise<unknown> | undefined;
    act(() => {
      change = result.current.manageCart({ lineItemsToRemove });
      // The promise is rejected before the expectation below listens to it. This handler keeps
      // that from counting as an unhandled rejection, and the promise itself still rejects for the
      // later check.
      change.catch(() => {});
    });
    expect(result.current.cartActionLoading).toBe(true);
    await act(async () => fail());
    await expect(change).rejects.toThrow('Offline');
    expect(result.current.cartActionLoading).toBe(false);
  });
});
