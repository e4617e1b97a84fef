/*
 * Tests the description and the recommendations of a product on a rendered page, against a test
 * shop that is opened once for all tests here. The real block table is registered, with a plain
 * text in place of the product card. Each test sets the shop's settings before it renders, and
 * those that check requests first call `takeSent`, so that earlier ones do not count.
 */
import { registerTable, registerViews, renderPage } from '@plovista/app/testing/page';
import type { BlockViewProps } from '@plovista/app/types';
import { isFromOutside } from '@plovista/core/template/outside';
import { ExpandableTextBlock } from '@plovista/ui/content/ExpandableTextBlock';
import { ActionBar } from '@plovista/ui/rows/ActionBar';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { readProduct } from '../../data/catalogue/productRecord';
import { configureShop } from '../../testing/configureShop';
import { openShop } from '../../testing/openShop';
import { productBlocks } from './productBlocks';

const shop = openShop();

/**
 * The fixed start of the text is what the tests look for with `/^Card of/`.
 */
const Card = ({ blockData }: BlockViewProps) => (
  <Text>{`Card of ${readProduct(blockData)?.node.title}`}</Text>
);

beforeAll(() => {
  registerTable(productBlocks);
  registerViews({
    'plovista/actionbar': ActionBar,
    'plovista/expandable-text-block': ExpandableTextBlock,
    'plovista/product-grid-item': Card,
  });
});

/**
 * The block data holds the id and nothing else, so a description or a card that appears must have
 * been loaded.
 */
const productPage = (name: string, attributes = {}) => {
  const { id } = shop.variantOf('silk-knit-tie').product;
  return renderPage([{ name, attributes }], { blockData: { node: { id } } });
};

test('a description is loaded once, and shows on the page or behind a row', async () => {
  const { product } = shop.variantOf('silk-knit-tie');
  // What the shop writes is no template.
  product.descriptionHtml = '<p>Knitted in {{1 + 1}} colours</p>';

  configureShop({});
  const { unmount } = productPage('shopify/product-description-wrapper');
  // Had the braces been evaluated, the text would read "Knitted in 2 colours" and this would find
  // nothing.
  await screen.findByText('Knitted in {{1 + 1}} colours');
  expect(screen.getByText('Description')).toBeTruthy();
  unmount();

  // Drops the request of the first rendering, so that the count at the end covers the second page
  // alone, the press included.
  shop.takeSent();
  configureShop({ open_description_in_seperate_page: '1' });
  const { dispatched } = productPage('shopify/product-description-wrapper');
  fireEvent.press(await screen.findByRole('button', { name: 'Description' }));
  expect(dispatched).toMatchObject([
    { action: 'OPEN_IN_WEBVIEW', params: { html: '<p>Knitted in {{1 + 1}} colours</p>' } },
  ]);
  // A script in it may ask the app for nothing.
  expect(isFromOutside(dispatched[0]?.params)).toBe(true);
  expect(shop.takeSent()).toHaveLength(1);
});

test('nothing is recommended before the product is known', async () => {
  configureShop({});
  shop.takeSent();
  const attributes = { dataSourceParams: { productId: '{{blockData.node.id}}' } };
  const { page } = renderPage([{ name: 'shopify/product-recommendation', attributes }]);
  // A request that must not happen gives nothing to wait for, so the test leaves 50 milliseconds
  // in which one could be sent.
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(shop.takeSent()).toEqual([]);
  // From here on the template in `productId` has an id to yield, and the recommendations can be
  // asked for.
  act(() => page().setBlockData({ node: { id: shop.variantOf('silk-knit-tie').product.id } }));
  expect((await screen.findAllByText(/^Card of/)).length).toBeGreaterThan(1);
});

test('recommendations stand under a title, which leads on only where the page wants that', async () => {
  configureShop({});
  const { id } = shop.variantOf('silk-knit-tie').product;
  const attributes = { title: 'Goes with it', ctaText: 'See all', dataSourceParams: { productId: id } };
  const { unmount } = productPage('shopify/product-recommendation', attributes);
  expect((await screen.findAllByText(/^Card of/)).length).toBeGreaterThan(1);
  expect(screen.getByText('Goes with it')).toBeTruthy();
  // `ctaText` alone does not bring the link; the second rendering adds `showViewMoreButton` and
  // finds it.
  expect(screen.queryByText('See all')).toBeNull();
  unmount();

  productPage('shopify/product-recommendation', { ...attributes, showViewMoreButton: true });
  expect(screen.getByText('See all')).toBeTruthy();
  await screen.findAllByText(/^Card of/);
});
