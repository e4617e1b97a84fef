/*
 * Runs the plugin against a test shop: activated once, it must add its block to the product page,
 * load the colours and lead to each. openProduct fetches a product through the shop's client,
 * builds the page through the filters and renders it. The cases cover the colours shown, sold-out
 * ones hidden, and nothing shown for a lack of colours or a failed request.
 */
import { registerTable, renderPage } from '@plovista/app/testing/page';
import { applyFilters } from '@plovista/core/hooks/bus';
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import type { BlockTable } from '@plovista/core/types';
import { readProduct } from '@plovista/shopify/data/catalogue/productRecord';
import { openShop } from '@plovista/shopify/testing/openShop';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { customVariations } from './customVariations';

const shop = openShop();

// Activation comes before any product is fetched, since it adds the field that holds the colours.
// The namespace and key differ from the plugin's defaults, so the settings have to be honoured for
// the colours to appear.
beforeAll(() => {
  const settings = { metafield_color_namespace: 'custom', metafield_color_key: 'product_variants' };
  customVariations.activate({ id: customVariations.id, settings });
  registerTable(customVariations.blocks as BlockTable);
});

async function openProduct(productHandle: string) {
  const { data } = await shop.client().product({ productHandle });
  // Starts from a page without blocks, so that what is rendered comes from the filters.
  const page = applyFilters('inapp-page-data-response', { blocks: [] }, { pageId: 'productDetail' });
  return renderPage(page, { blockData: readProduct(data.data) });
}

/**
 * The tiles show only pictures, so they are read by their labels, in the order of the row.
 */
const colours = () => screen.queryAllByRole('button').map(({ props }) => props.accessibilityLabel);

test('a garment shows its other colours, each of which leads to its page', async () => {
  const { dispatched } = await openProduct('ecru-camp-collar-linen-shirt');
  await screen.findByText('Color');
  expect(colours()).toEqual(['Ecru', 'Olive', 'Slate'].map((colour) => `${colour} Camp-Collar Linen Shirt`));
  fireEvent.press(screen.getByRole('button', { name: /^Olive/ }));
  const { id } = shop.variantOf('olive-camp-collar-linen-shirt').product;
  expect(dispatched).toMatchObject([
    { action: 'OPEN_PRODUCT_DETAIL', params: { pageData: { node: { id } } } },
  ]);
});

test('a shop can hide the colours that are sold out', async () => {
  const plugin = { id: customVariations.id, settings: { hide_out_of_stock: true } };
  // The component reads this setting from the store while rendering, so it is set before the page
  // opens. It is emptied at the end so that later tests don't inherit it.
  appPluginStoreApi().setState({ plugins: { [plugin.id]: plugin } });
  await openProduct('ecru-camp-collar-linen-shirt');
  await screen.findByText('Color');
  expect(colours()).not.toContain('Slate Camp-Collar Linen Shirt');
  appPluginStoreApi().setState({ plugins: {} });
});

test('a garment in one colour shows nothing, and neither does one whose colours can’t be loaded', async () => {
  await openProduct('silk-knit-tie');
  expect(screen.queryByText('Color')).toBeNull();
  jest.spyOn(console, 'error').mockImplementation(() => {});
  // Aimed at the request that contains "nodes (", so that the product itself still loads and just
  // the list of its colours fails.
  shop.backend.faults.push({ match: 'graphql', sent: 'nodes (', status: 503 });
  await openProduct('ecru-camp-collar-linen-shirt');
  // Waits until the failure has happened; before that, the title would be missing merely because
  // nothing had loaded yet.
  await waitFor(() => expect(shop.backend.requests.some(({ status }) => status === 503)).toBe(true));
  expect(screen.queryByText('Color')).toBeNull();
});
