/*
 * Renders the WishList page as the extension defines it, with the shop's answers and the grid item
 * replaced by simple ones. The tests change the app storage or the unread flag, as the rest of the
 * app would, and then look at what is on the screen and which actions were dispatched.
 */
import { registerTable, registerViews, renderPage } from '@plovista/app/testing/page';
import type { BlockViewProps } from '@plovista/app/types';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { type ListAttribute, toList } from '@plovista/core/template/toList';
import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { answerMethods } from '@plovista/shopify/testing/answerMethods';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { isListUnread } from '../savedItems';
import { wishlistPlus } from '../wishlistPlus';
import { WishlistPlus } from './WishlistPlus';

/**
 * Answers with a product for each id asked for, and records the queries so that a test can count
 * them.
 */
const asked = answerMethods({
  products({ params }) {
    const edges = toList(params.ids as ListAttribute<string>).map((id) => ({ node: { id } }));
    return { data: { data: { products: { edges } } } };
  },
});

registerTable({ 'plovista/wishlist-plus': () => WishlistPlus });
registerViews({
  'plovista/product-grid-item': ({ blockData }: BlockViewProps) => (
    <Text>{(blockData as ProductEdge).node.id.split('/').at(-1)}</Text>
  ),
});

/**
 * Sets ids and count together, because the page takes its products from the one and the header's
 * buttons from the other.
 */
const save = (...ids: number[]) =>
  act(async () => appStorageApi().setState({ saved_items: ids, saved_items_count: ids.length }));
const press = (name: string) => act(async () => fireEvent.press(screen.getByRole('button', { name })));

test('products leave the page with their hearts, and an empty list leads to the shop', async () => {
  await save(1, 2);
  const { dispatched } = renderPage(wishlistPlus.pages?.WishList ?? []);
  expect(await screen.findByText('1')).toBeVisible();
  await save(2);
  expect(screen.queryByText('1')).toBeNull();
  expect(screen.getByText('2')).toBeVisible();
  // Still the query for 1 and 2: taking 1 off must not ask the shop again.
  expect(asked).toHaveLength(1);
  await save();
  expect(screen.queryByRole('button', { name: 'SHARE' })).toBeNull();
  await press('Continue shopping');
  expect(dispatched).toMatchObject([
    { action: 'GO_TO_HOME' },
    { action: 'OPEN_HOME', params: { replacePage: true } },
  ]);
});

test('a list that could not be read is not shown as an empty one', async () => {
  await save();
  isListUnread.set(true);
  renderPage(wishlistPlus.pages?.WishList ?? []);
  expect(screen.queryByText(/Love It/)).toBeNull();
  // Only the flag changes here, so the list was empty all along and the page had held back the
  // text.
  await act(async () => isListUnread.set(false));
  expect(screen.getByText(/Love It/)).toBeVisible();
});

test('guests are told how to keep their list, and customers need not be', async () => {
  const { dispatched } = renderPage(wishlistPlus.pages?.WishList ?? []);
  await press('Save Your List');
  await press('LOG IN');
  expect(dispatched).toMatchObject([{ action: 'OPEN_INAPP_PAGE', pageId: 'LoginOptions' }]);
  // The dialog must be gone once the login page is asked for.
  expect(screen.queryByRole('button', { name: 'LOG IN' })).toBeNull();
  await act(async () => appStorageApi().setState({ user: { email: 'ada@halvorn.example' } }));
  expect(screen.queryByRole('button', { name: 'Save Your List' })).toBeNull();
});
