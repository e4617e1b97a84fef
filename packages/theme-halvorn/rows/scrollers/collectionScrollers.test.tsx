import { registerViews, renderBlock } from '@plovista/app/testing/page';
import type { BlockViewProps } from '@plovista/app/types';
import { ShopifyProductList } from '@plovista/shopify/blocks/products/ShopifyProductList';
import { readProduct } from '@plovista/shopify/data/catalogue/productRecord';
import { openShop } from '@plovista/shopify/testing/openShop';
import { fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { collectionId } from '../../../../local-backend/shopify/data/collections';
import { ProductByCollection } from './ProductByCollection';
import { ShopifyProductScroller } from './ShopifyProductScroller';
import { TopPicks } from './TopPicks';

openShop();
const id = collectionId('knitwear');
/**
 * The button must dispatch exactly this. For top picks its collectionId also selects the products.
 */
const plovistaAction = { action: 'OPEN_COLLECTION', collectionId: id };
const cards: object[] = [];

beforeAll(() => {
  const Card = ({ attributes, blockData }: BlockViewProps) => {
    cards.push(attributes);
    return <Text>{readProduct(blockData)?.node.title}</Text>;
  };
  registerViews({ 'plovista/product-grid-item': Card, 'plovista/shopify-product-list': ShopifyProductList });
});
// Emptied in place, because the card keeps pushing to this same array.
beforeEach(() => void cards.splice(0));

test.each([
  ['a scroller', ProductByCollection, { config: { collectionId: id } }, 'VIEW ALL', 'hvn-custom-shopify'],
  [
    'a section',
    ShopifyProductScroller,
    { source: { params: { id } }, ctaText: 'More' },
    'More',
    'hvn-custom-shopify',
  ],
  ['top picks', TopPicks, { showViewAllButton: true }, 'View All ', 'hvn-top-picks'],
])('%s leads to its collection and shows the first of it', async (_, View, more, button, name) => {
  // What the page shows in a title is a text, whatever stands in it.
  const title = 'Knits {{1 + 1}}';
  // One set of attributes serves all three views. The title is a template that resolves to the
  // text in blockData, and the braces inside that text must survive: the page shows "Knits {{1 +
  // 1}}", not "Knits 2".
  const attributes = {
    title: '{{blockItem.title}}',
    showTitle: true,
    showViewMoreButton: true,
    plovistaAction,
  };
  const { dispatched } = renderBlock(View, { attributes: { ...attributes, ...more }, blockData: { title } });
  await screen.findByText('Navy Merino Crew-Neck Jumper');
  screen.getByText(title);
  // The name is put together from the case, so hvn-top-picks becomes
  // hvn-top-picks-product-scroller.
  expect(cards[0]).toMatchObject({
    horizontal: true,
    referrer: { name: `${name}-product-scroller`, type: 'product-scroller', title },
  });
  fireEvent.press(screen.getByText(button));
  expect(dispatched).toEqual([plovistaAction]);
});

test('top picks without a collection are a picture under a title', () => {
  renderBlock(TopPicks, { attributes: { title: 'Picks', plovistaAction: { action: 'OPEN_CART' } } });
  screen.getByText('Picks');
  expect(cards).toEqual([]);
});
