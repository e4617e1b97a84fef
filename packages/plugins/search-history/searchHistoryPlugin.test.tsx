import { renderPage } from '@plovista/app/testing/page';
import { registerParts } from '@plovista/core/plugins/registerParts';
import { syncBlockStore } from '@plovista/core/registries/blocks';
import { storage } from '@plovista/platform/storage';
import { fireEvent, screen } from '@testing-library/react-native';
import { searchHistoryPlugin } from './searchHistoryPlugin';

test('earlier searches are shown as they were typed, and run again', async () => {
  registerParts(searchHistoryPlugin);
  syncBlockStore();
  await storage.set('search.history', JSON.stringify(['linen', '{{1 + 1}}']));
  const onAction = jest.fn();
  renderPage([{ name: 'plovista/recent-search-wrapper' }], { onAction });
  fireEvent.press(await screen.findByRole('button', { name: '{{1 + 1}}' }));
  const typed = '{{1 + 1}}';
  const params = { searchResult: true, title: typed, searchQuery: typed, search: typed };
  expect(onAction).toHaveBeenCalledWith({ action: 'LIST_PRODUCT', params });
  screen.getByText('Your past searches');
});
