import { registerViews, renderBlock, renderPage } from '@plovista/app/testing/page';
import type { BlockViewProps } from '@plovista/app/types';
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import { openShop } from '@plovista/shopify/testing/openShop';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { activateQueries } from '../../queries/activateQueries';
import { loadProduct } from '../testing/loadProduct';
import { loadProducts } from './loadProducts';
import { ProductColorVariants } from './ProductColorVariants';
import { VariantColors } from './VariantColors';

const shop = openShop();
beforeAll(activateQueries);
registerViews({ 'halvorn/product-color-variants': ProductColorVariants });

const idOf = (handle: string) => shop.variantOf(handle).product.id;
const linen = () => ['white', 'sand', 'sage', 'indigo'].map((colour) => idOf(`${colour}-irish-linen-shirt`));
const campShirts = () =>
  ['slate', 'ecru', 'olive'].map((colour) => idOf(`${colour}-camp-collar-linen-shirt`));

const garment = (id: string | undefined, siblings: unknown) => ({
  node: { id, title: 'Linen Shirt', custom_product_variants: { value: JSON.stringify(siblings) } },
});
const names = () => screen.queryAllByRole('button').map(({ props }) => props.accessibilityLabel);

test('a colour opens in the midst of its siblings, and the one of the page leads nowhere', async () => {
  const [white, sand, sage, indigo] = linen();
  const gone = 'gid://shopify/Product/1';
  const blockData = garment(white, [white, gone, sand, sage, indigo]);
  const { dispatched } = renderBlock(ProductColorVariants, { blockData });
  await screen.findByText('Color Options:');
  expect(names()).toEqual(['White', 'Sand', 'Sage', 'Indigo']);

  fireEvent.press(screen.getByRole('button', { name: 'White', selected: true }));
  expect(dispatched).toEqual([]);
  fireEvent.press(screen.getByRole('button', { name: 'Sage' }));
  expect(dispatched).toMatchObject([
    {
      action: 'OPEN_SWIPE_NAVIGATOR_PRODUCT',
      params: {
        initialItemIndex: 2,
        initialItem: { node: { id: sage } },
        listDataSource: { params: { ids: [white, sand, sage, indigo] } },
      },
    },
  ]);
});

test('colours that share one page are chosen on it', async () => {
  const blockData = await loadProduct(shop, 'long-staple-crew-t-shirt');
  const { page } = renderPage([{ name: 'halvorn/product-color-variants' }], { blockData });
  expect(names()).toEqual(['White', 'Black', 'Navy', 'Olive']);
  fireEvent.press(screen.getByRole('button', { name: 'Navy' }));
  expect(page().filter).toEqual({ Color: 'Navy' });
  expect(screen.getByRole('button', { name: 'Navy' })).toBeSelected();
});

test('a garment with colours of its own has its siblings beside them', async () => {
  const handle = 'long-staple-crew-t-shirt';
  const [white, sand] = linen();
  const custom_product_variants = { value: JSON.stringify([white, idOf(handle), sand]) };
  const blockData = await loadProduct(shop, handle, { custom_product_variants });
  const { dispatched } = renderBlock(ProductColorVariants, { blockData });
  expect(names()).toEqual(['White', 'Black', 'Navy', 'Olive']);
  await waitFor(() => expect(names()).toEqual(['White', 'Black', 'Navy', 'Olive', 'White', 'Sand']));
  fireEvent.press(screen.getByRole('button', { name: 'Sand' }));
  expect(dispatched).toMatchObject([
    { params: { initialItemIndex: 2, initialItem: { node: { id: sand } } } },
  ]);
});

test('a garment in one colour asks for nothing', async () => {
  renderBlock(ProductColorVariants, { blockData: garment('one', []) });
  renderBlock(ProductColorVariants, { blockData: { node: { id: 'one' } } });
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(shop.takeSent()).toEqual([]);
  expect(names()).toEqual([]);
});

test('the colours of another garment are not replaced by an earlier answer', async () => {
  const [white, sand] = linen();
  shop.backend.faults.push({ match: 'graphql', delay: 60, times: 1 });
  const page = renderBlock(ProductColorVariants, { blockData: garment(white, [white, sand]) });
  act(() => page.page().setBlockData(garment(campShirts()[1], campShirts())));
  await waitFor(() => expect(names()).toEqual(['Ecru', 'Olive']));
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(names()).toEqual(['Ecru', 'Olive']);
});

test('sold-out colours keep their place among the others until the shop hides them', async () => {
  const places = async () =>
    (await loadProducts(campShirts())).map(({ pIndex, product }) => [pIndex, product.title]);
  expect((await places())[0]).toEqual([0, 'Slate Camp-Collar Linen Shirt']);
  const plugin = { id: 'shopify-custom-variations', settings: { hide_out_of_stock: true } };
  appPluginStoreApi()
    .getState()
    .setPlugins({ [plugin.id]: plugin });
  expect((await places())[0]).toEqual([0, 'Ecru Camp-Collar Linen Shirt']);
  appPluginStoreApi().setState({ plugins: {} });
});

test('colours that the page holds open in a sheet, which then closes', async () => {
  const [white, sand] = linen();
  const productColors = await loadProducts([white, sand].map(String));
  const closeModal = jest.fn();
  const InSheet = (props: BlockViewProps) => <VariantColors {...props} closeModal={closeModal} />;
  const { dispatched } = renderBlock(InSheet, {
    attributes: { productId: white, showCancel: true },
    pageState: { productColors },
  });
  fireEvent.press(screen.getByRole('button', { name: 'White' }));
  expect(closeModal).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('button', { name: 'Sand' }));
  expect(closeModal).toHaveBeenCalledTimes(1);
  expect(dispatched).toMatchObject([
    { action: 'OPEN_PRODUCT_DETAIL', params: { pageData: { node: { id: sand } }, initialItemIndex: 1 } },
  ]);
});
