import { addFilter } from '@plovista/core/hooks/bus';
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { PlovistaApp } from './PlovistaApp';

jest.mock('../navigation/App', () => ({ App: () => null }));

test('what a plug-in adds beside the screens shows once it is active', () => {
  render(<PlovistaApp />);
  const Chat = () => <Text>Ask us</Text>;
  addFilter('app-custom-root-components', 'chat', (components) => [...components, Chat]);
  expect(screen.queryByText('Ask us')).toBeNull();
  act(() => appPluginStoreApi().setState({ allPluginsActivated: true }));
  expect(screen.getByText('Ask us')).toBeTruthy();
});
