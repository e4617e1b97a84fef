import { renderBlock } from '@plovista/app/testing/page';
import type { BlockViewProps } from '@plovista/app/types';
import type { UnknownRecord } from '@plovista/core/types';
import { cartActions } from '@plovista/shopify/actions/cart/cartActions';
import { getCart } from '@plovista/shopify/data/cart/stored/storedCart';
import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { openShop } from '@plovista/shopify/testing/openShop';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { theme } from '../../../../shop/theme';
import { bagActions } from '../../bag/actions/bagActions';
import { setSizoraResponse } from '../../cache';
import { loadProduct } from '../../product/testing/loadProduct';
import { activateQueries } from '../../queries/activateQueries';
import { setSettings } from '../../settings';
import { HvnProductCard } from '../HvnProductCard';
import { ListQuickView } from './ListQuickView';

const shop = openShop();
beforeAll(activateQueries);
beforeEach(() => {
  setSettings(theme.settings);
  setSizoraResponse(null);
});

const load = (handle: string, more?: UnknownRecord) => loadProduct(shop, handle, more);

/** Answers that would still change something have come. */
const settled = (time = 50) => act(() => new Promise((resolve) => setTimeout(resolve, time)));
const attributes = { __experimentalDisableListItemParser: true, gridViewListing: true, productIndex: 7 };
const readyMade = 'sky-blue-everyday-oxford-shirt';

/** A product's card with its quick view open. */
async function open(product: ProductEdge, options = {}) {
  const rendered = renderBlock(HvnProductCard, { attributes, blockData: product, ...options });
  await openView();
  return rendered;
}
async function openView() {
  fireEvent.press(screen.getByLabelText(/^ADD TO BAG, /));
  await settled();
}
/** The wide button at the foot of the view. */
const buyButton = () => screen.getAllByRole('button').at(-1);
const buy = async () => {
  const button = buyButton();
  if (button) fireEvent.press(button);
  // A second press right after the first one does not count.
  await settled(400);
};
const size = (name: string) => screen.getByRole('radio', { name });
const choose = async (name: string) => {
  fireEvent.press(size(name));
  await waitFor(() => expect(size(name)).toBeChecked());
};

test('a garment is chosen and put into the bag without leaving the list, and the choice stays', async () => {
  const product = await load(readyMade, { seo_hidden: { value: '1' } });
  const add = jest.fn(async (_action: UnknownRecord) => ({ status: 'error' }));
  const { dispatched, page } = await open(product, { actions: { HVN_CUSTOM_ADD_TO_CART: add } });
  await buy();
  expect(screen.getByText('Please Select Size First')).toBeVisible();
  expect(add).not.toHaveBeenCalled();

  await choose('L');
  await buy();
  expect(add.mock.calls[0]?.[0]).toMatchObject({
    params: { product, pageId: 'test', pageState: { selectedSize: 'L' } },
  });
  expect(page().selectedSize).toBeUndefined();

  fireEvent.press(screen.getByLabelText('Close'));
  expect(screen.queryByRole('radio')).toBeNull();
  await openView();
  expect(size('L')).toBeChecked();

  fireEvent.press(screen.getByText('VIEW DETAILS'));
  expect(dispatched.map(({ action }) => action)).not.toContain('OPEN_PRODUCT');
  expect(dispatched.at(-1)).toMatchObject({ params: { initialItemIndex: 7 } });
});

describe('what goes into the bag', () => {
  const actions = { ...cartActions, ...bagActions };
  const bag = () => getCart()?.lines.nodes.map(({ merchandise }) => merchandise.title);

  it('costs what the view says once a size is chosen', async () => {
    await open(await load('oatmeal-knitted-cotton-polo'));
    expect(screen.queryByText(/₹2590/)).toBeNull();
    await choose('XXL');
    screen.getByText(/₹2590/);
  });

  it('costs what the shop asks by now, where the list may be old', async () => {
    const handle = 'oatmeal-knitted-cotton-polo';
    const listed = await load(handle, { mayBeOld: true });
    for (const variant of shop.variantOf(handle).product.variants) variant.price = 299900;
    const answer = shop.holdBack('graphql');
    await open(listed);
    await choose('XXL');
    screen.getByText(/₹2590/);
    answer();
    await screen.findByText(/₹2999/);
    expect(size('XXL')).toBeChecked();
  });

  it('goes there once, also when the view is closed and opened meanwhile', async () => {
    await open(await load(readyMade), { actions });
    await choose('L');
    const answer = shop.holdBack('graphql');
    await buy();
    fireEvent.press(screen.getByLabelText('Close'));
    await openView();
    expect(buyButton()).toBeDisabled();
    answer();
    await waitFor(() => expect(shop.messages()).toEqual(['Item successfully added to bag']));
    expect(buyButton()).toBeEnabled();
    expect(bag()).toEqual(['Sky Blue / L']);
  });

  it('shows on the bag’s page, without what had to leave for it', async () => {
    const sand = shop.variantOf('sand-washed-casual-chinos').product;
    for (const variant of sand.variants) if (variant.title.endsWith('38')) variant.stock = 0;
    const blockData = await shop.fillBag('sand-washed-casual-chinos');
    const product = await load('slate-washed-casual-chinos');
    const Card = (props: BlockViewProps) => (
      <HvnProductCard {...props} attributes={attributes} blockData={product} />
    );
    const { page } = renderBlock(Card, { pageId: 'cartPageCheckout', blockData, actions });
    await openView();
    await choose('38');
    await buy();
    await screen.findByText('Item successfully added to bag');
    expect(bag()).toEqual(['Slate / 38']);
    expect(page().blockData).toEqual(getCart());
    fireEvent.press(screen.getByText('CONTINUE SHOPPING'));
    expect(screen.queryByRole('radio')).toBeNull();
  });
});

test('what is sold out says so before a size is asked for', async () => {
  await open(await load('slate-camp-collar-linen-shirt'));
  expect(buyButton()).toHaveTextContent('YOUR SIZE IS OUT OF STOCK');
  expect(buyButton()).toBeDisabled();
});

test('a card that a list hands to another product shows the quick view of that one', async () => {
  const [first, second] = await Promise.all([load(readyMade), load('white-oxford-button-down-shirt')]);
  const { page } = await open(first);
  fireEvent.press(screen.getByLabelText('Close'));
  act(() => page().setBlockData(second));
  expect(screen.queryByText('VIEW DETAILS')).toBeNull();
  await openView();
  expect(screen.getAllByText(second.node.title ?? '')).toHaveLength(2);
});

test('the view of a page shows what its state names, and clears that when it is closed', async () => {
  const productQuickView = await load(readyMade);
  const pageState = { showListQuickView: true, productQuickView };
  const { page, dispatched } = renderBlock(ListQuickView, { pageState });
  await settled();
  fireEvent.press(screen.getByText('VIEW DETAILS'));
  const { id } = productQuickView.node;
  expect(dispatched).toContainEqual({ action: 'OPEN_PRODUCT', productId: id, productHandle: 'product' });
  fireEvent.press(screen.getByLabelText('Close'));
  expect(page()).toMatchObject({ showListQuickView: false, productQuickView: null });
});
