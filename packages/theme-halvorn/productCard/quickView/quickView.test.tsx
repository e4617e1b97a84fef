import { renderBlock } from '@plovista/app/testing/page';
import type { UnknownRecord } from '@plovista/core/types';
import { type ProductEdge, readProduct } from '@plovista/shopify/data/catalogue/productRecord';
import { openShop } from '@plovista/shopify/testing/openShop';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { theme } from '../../../../shop/theme';
import { setSizoraResponse } from '../../cache';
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

async function load(productHandle: string, more: UnknownRecord = {}): Promise<ProductEdge> {
  const answer = await shop.client().product({ productHandle });
  const product = readProduct(answer.data.data);
  if (!product) throw new Error(`There is no ${productHandle}.`);
  return { node: { ...product.node, ...more } };
}

/** Answers that would still change something have come. */
const settled = () => act(() => new Promise((resolve) => setTimeout(resolve, 50)));
const attributes = { __experimentalDisableListItemParser: true, gridViewListing: true, productIndex: 7 };
const readyMade = 'sky-blue-everyday-oxford-shirt';

/** A product's card with its quick view open. */
async function open(product: ProductEdge, actions = {}) {
  const rendered = renderBlock(HvnProductCard, { attributes, blockData: product, actions });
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
  await settled();
};
const size = (name: string) => screen.getByRole('radio', { name });

test('a garment is chosen and put into the bag without leaving the list, and the choice stays', async () => {
  const product = await load(readyMade, { seo_hidden: { value: '1' } });
  const add = jest.fn(async (_action: UnknownRecord) => ({ status: 'error' }));
  const { dispatched, page } = await open(product, { HVN_CUSTOM_ADD_TO_CART: add });
  await buy();
  expect(screen.getByText('Please Select Size First')).toBeVisible();
  expect(add).not.toHaveBeenCalled();

  fireEvent.press(size('L'));
  await waitFor(() => expect(size('L')).toBeChecked());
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
