import { dataSourceConfig, dataStore } from '@plovista/core/registries/dataSources';
import { pages } from '@plovista/core/registries/pages';
import { AppStateProvider, createAppStateStore } from '@plovista/core/state/appState';
import type { ActionRecord, InAppPageRecord } from '@plovista/core/types';
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { registerViews } from '../page/testing/renderPage';
import type { BlockViewProps } from '../types';
import { BlockScreen } from './BlockScreen';

let answer: (name: string) => void = () => {};
class Shop {
  product = () => new Promise((resolve) => (answer = (name) => resolve({ name })));
}
dataStore.registerDataSourceClass('Shop', Shop);
dataSourceConfig.registerDataSource('shop', { source: 'Shop' });

registerViews({
  'test/text': ({ attributes }: BlockViewProps<{ text?: string }>) => <Text>{attributes.text}</Text>,
});

const product: InAppPageRecord = {
  title: 'Product',
  blocks: [{ name: 'test/text', attributes: { text: 'Name: {{blockData.name}}' } }],
  dataSource: { source: 'shop', attributes: { methodName: 'product' } },
};

function open(page: InAppPageRecord, action: Partial<ActionRecord> = {}): void {
  pages.registerPage('product', page);
  const route = {
    name: 'BlockScreen',
    params: { pageId: 'product', action: { action: 'OPEN_INAPP_PAGE', ...action } },
  };
  render(
    <AppStateProvider createStore={createAppStateStore()}>
      <BlockScreen route={route} />
    </AppStateProvider>,
  );
}

test('data that the action hands over shows at once, until the data source has answered', async () => {
  open(product, { pageData: { name: 'Linen shirt' } });
  expect(await screen.findByText('Name: Linen shirt')).toBeTruthy();
  answer('Linen shirt, in stock');
  expect(await screen.findByText('Name: Linen shirt, in stock')).toBeTruthy();
});

test('a page that waits for its data shows its loading view until then', async () => {
  open({ ...product, attributes: { showLoadingTillData: true } });
  await act(() => new Promise<void>((resolve) => setTimeout(resolve, 20)));
  expect(screen.queryByText(/Name/)).toBeNull();
  answer('Twill');
  expect(await screen.findByText('Name: Twill')).toBeTruthy();
});

test('a page without a data source does not wait for one, nor one whose source is not asked for', async () => {
  const attributes = { showLoadingTillData: true };
  const blocks = [{ name: 'test/text', attributes: { text: 'Here' } }];
  open({ blocks, attributes });
  expect(await screen.findByText('Here')).toBeTruthy();
  screen.unmount();
  open({ blocks, attributes, dataSource: { ...product.dataSource, runByDefault: false } });
  expect(await screen.findByText('Here')).toBeTruthy();
});
