import { ErrorBlock } from '@plovista/app/blocks/ErrorBlock';
import { registerViews, renderPage } from '@plovista/app/testing/page';
import type { BlockViewProps } from '@plovista/app/types';
import { addFilter } from '@plovista/core/hooks/bus';
import { type ListAttribute, toList } from '@plovista/core/template/toList';
import { act, screen } from '@testing-library/react-native';
import { FlatList, Text } from 'react-native';
import { registerTemplateFunctions } from '../../data/format/templateFunctions';
import { useWishlistStore } from '../../data/wishlist/wishlistStore';
import { wishListPage } from '../../pages/wishListPage';
import { answerMethods } from '../../testing/answerMethods';
import { Wishlist } from './Wishlist';

const money = { amount: '900.0', currencyCode: 'INR' };
const asked = answerMethods({
  products({ params }) {
    // The ids can arrive as an object with index keys, as the request compared below shows;
    // `toList` takes either form.
    const edges = toList(params.ids as ListAttribute<string>).map((id) => ({
      node: {
        id,
        title: `Shirt ${id}`,
        totalInventory: 4,
        variants: { edges: [{ node: { availableForSale: false } }] },
        priceRange: { minVariantPrice: money, maxVariantPrice: money },
      },
    }));
    return { data: { data: { products: { edges } } } };
  },
});

/**
 * Replaced before each test. The card view reads the variable when it renders, so it pushes to the
 * current array.
 */
let cards: BlockViewProps['attributes'][] = [];
registerTemplateFunctions();
registerViews({
  'plovista/error-block': ErrorBlock,
  'plovista/shopify-wishlist': Wishlist,
  'plovista/product-grid-item': ({ attributes }: BlockViewProps<{ title?: string }>) => {
    cards.push(attributes);
    return <Text>{attributes.title}</Text>;
  },
});

beforeEach(() => {
  // Emptied in place, because the fake goes on recording into this same array.
  asked.length = 0;
  cards = [];
  useWishlistStore.getState().replaceWishlist('default', ['1', '2']);
});

test('saved products stand in two columns, and leave once they are no longer saved', async () => {
  renderPage(wishListPage);
  expect(await screen.findByText('Shirt 1')).toBeVisible();
  expect(asked).toMatchObject([{ params: { surface: 'wishlist', ids: { 0: '1', 1: '2' } } }]);
  expect(screen.UNSAFE_getByType(FlatList).props.numColumns).toBe(2);
  // The product has an inventory of 4, but its one variant is not for sale, and the card is
  // expected to get `in_stock` 0.
  expect(cards[0]).toMatchObject({
    wishList: true,
    surface: 'wishlist',
    in_stock: 0,
    show_last_few_remaining: true,
    referrer: { name: 'wishlist' },
  });

  // The async `act` lets the updates that follow the removal settle before the next expectation.
  const forget = (id: string) =>
    act(async () => useWishlistStore.getState().removeFromWishlist('default', id));
  await forget('1');
  // Looked up without waiting: the product must be gone as soon as the removal has settled, while
  // the other stays.
  expect(screen.queryByText('Shirt 1')).toBeNull();
  expect(screen.getByText('Shirt 2')).toBeVisible();
  await forget('2');
  expect(await screen.findByText('No items')).toBeVisible();
});

test('plug-ins choose the columns, and the page may name other products', async () => {
  // Registered in the last test, since the one above counts on the default of two columns.
  addFilter('wishlist-product-column-number', 'test', () => 3);
  const customDataSource = {
    source: 'shopify',
    repeatable: 'Yes',
    attributes: {
      methodName: 'products',
      params: { ids: ['7'] },
      mapping: { items: 'data.data.products.edges' },
    },
  };
  renderPage([{ name: 'plovista/shopify-wishlist', clientId: 'wishes', attributes: { customDataSource } }]);
  expect(await screen.findByText('Shirt 7')).toBeVisible();
  // The store still holds products 1 and 2, so a single request proves that they are not asked for
  // beside the page's own source.
  expect(asked).toHaveLength(1);
  expect(screen.UNSAFE_getByType(FlatList).props.numColumns).toBe(3);
});
