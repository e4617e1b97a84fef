import { act, render } from '@testing-library/react-native';
import { StrictMode } from 'react';
import { Text } from 'react-native';
import {
  createPageStateStore,
  PageStateProvider,
  pageStateApi,
  setBlockData,
  usePageState,
} from './pageState';

function Total() {
  return <Text>{String(usePageState((state) => state.total))}</Text>;
}

const screen = (pageId: string) => (
  <PageStateProvider createStore={createPageStateStore({ pageId })}>
    <Total />
  </PageStateProvider>
);

test('when one of two screens of a page closes, its id leads to the one that is still open', () => {
  const below = render(screen('cart'));
  const above = render(screen('cart'));
  const closing = pageStateApi('cart');
  above.unmount();

  act(() => pageStateApi('cart')?.getState().setPageStateVar('total', 99));
  expect(below.getByText('99')).toBeTruthy();
  expect(pageStateApi()).toBe(closing);

  below.unmount();
  expect(setBlockData({ pageId: 'cart', blockData: { id: 1 } })).toBe(true);
  expect(setBlockData({ pageId: 'never opened', blockData: {} })).toBe(false);
});

test("in React's strict mode a page id also leads to the store on screen", () => {
  const page = render(<StrictMode>{screen('search')}</StrictMode>);
  act(() => pageStateApi('search')?.getState().setPageStateVar('total', 7));
  expect(page.getByText('7')).toBeTruthy();
});
