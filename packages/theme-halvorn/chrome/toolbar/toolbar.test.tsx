import { registerTable, renderPage } from '@plovista/app/testing/page';
import { toolBarIcons } from '@plovista/core/registries/toolBarIcons';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { fireEvent, screen } from '@testing-library/react-native';
import { chromeBlocks } from '../chromeBlocks';
import { registerToolBarIcons } from './registerToolBarIcons';

registerTable(chromeBlocks);

test.each([
  ['searchPage', ['WISHLIST(3)', 'CART']],
  ['productList', ['STORES', 'WISHLIST(3)']],
  ['product-swipe-navigator', ['SEARCH', 'CART']],
])('the header of %s has the theme’s words, with counts where there is something', (pageId, words) => {
  toolBarIcons.registerToolBarIconForPage(pageId, { icons: [] });
  registerToolBarIcons();
  appStorageApi().setState({ saved_items_count: 3, checkout: { lineItems: { edges: [] } } });
  renderPage(toolBarIcons.getToolbarIcons()[pageId]?.icons ?? []);
  expect(screen.getAllByText(/./).map(({ props }) => props.children)).toEqual(words);
});

test('the bar above the menu leads to the shop’s people, and back', () => {
  const plovistaAction = { action: 'OPEN_INAPP_PAGE', pageId: 'contact' };
  const { dispatched } = renderPage([{ name: 'halvorn/header', attributes: { plovistaAction } }]);
  fireEvent.press(screen.getByText('CONTACT US'));
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect(dispatched).toEqual([plovistaAction, { action: 'GO_BACK' }]);
});
