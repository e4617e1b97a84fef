import { registerViews, renderPage } from '@plovista/app/testing/page';
import type { BlockViewProps } from '@plovista/app/types';
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import type { BlockRecord, UnknownRecord } from '@plovista/core/types';
import { act, screen } from '@testing-library/react-native';
import { Text, useColorScheme } from 'react-native';
import { openShop } from '../../testing/openShop';
import { ConditionBlock, ConditionBlockItem } from './ConditionBlock';

const shop = openShop();

const note = ({ attributes }: BlockViewProps<{ text?: string }>) => <Text>{attributes.text}</Text>;
const item = (text: string, attributes: UnknownRecord): BlockRecord => ({
  name: 'item',
  attributes,
  innerBlocks: [{ name: 'note', attributes: { text } }],
});

it('shows what fits the customer and the phone', async () => {
  registerViews({ conditions: ConditionBlock, item: ConditionBlockItem, note });
  jest.mocked(useColorScheme).mockReturnValue('dark');
  const innerBlocks = [
    item('for guests', { condition_type: 'guest_user' }),
    item('for members', { condition_type: 'use_user_tags_contain', user_tags: 'member,vip' }),
    item('for the night', { condition_type: 'dark_mode' }),
  ];
  renderPage([{ name: 'conditions', innerBlocks }]);
  const shown = () => screen.queryAllByText(/^for/).map(({ props }) => props.children);
  expect(shown()).toEqual(['for guests']);

  const settings = { isSystemThemeSwitchEnabled: true };
  act(() =>
    appPluginStoreApi()
      .getState()
      .setPlugins({ 'app-branding': { id: 'app-branding', settings } }),
  );
  expect(shown()).toEqual(['for guests', 'for the night']);

  for (const customer of shop.records.customers) customer.tags = ['vip'];
  await act(async () => void (await shop.login()));
  await screen.findByText('for members');
  expect(shown()).toEqual(['for members', 'for the night']);
});
