import { appPluginStoreApi } from '@plovista/core/plugins/store';
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import type { BlocksViewProps } from '../types';
import { provideBlocksView, StatusLayout } from './StatusLayout';

let attributes: Record<string, unknown> | undefined;

beforeEach(() => {
  provideBlocksView(({ inAppPage }: BlocksViewProps) => {
    const [block] = inAppPage?.blocks ?? [];
    attributes = block?.attributes;
    return <Text>{block?.name}</Text>;
  });
});

const content = <Text>Content</Text>;

test('loading wins over an error, and an error over the content', () => {
  const { rerender } = render(
    <StatusLayout loading error>
      {content}
    </StatusLayout>,
  );
  expect(screen.getByLabelText('Loading')).toBeVisible();

  rerender(<StatusLayout error>{content}</StatusLayout>);
  expect(screen.getByText('plovista/error-block')).toBeVisible();
  expect(screen.queryByText('Content')).toBeNull();

  rerender(<StatusLayout>{content}</StatusLayout>);
  expect(screen.getByText('Content')).toBeVisible();
});

// Each row gives a name, the error passed in and the record expected of it. The failed answer
// loses its `request`, so that only message and code reach the block.
test.each([
  ['a flag', true, { message: 'Something went wrong' }],
  ['an error', new Error('{{user.accessToken}}'), { message: '{{user.accessToken}}' }],
  [
    'a failed answer',
    { message: 'Gone', code: 410, request: { token: 'x' } },
    { message: 'Gone', code: 410 },
  ],
])('%s reaches the error block as a record with fields, and not as a template', (_, error, described) => {
  render(<StatusLayout error={error} testID="list" />);
  expect(attributes).toMatchObject({ errorText: 'Something went wrong', otherProps: { testID: 'list' } });
  // `toEqual` passes over undefined fields, so the `code: undefined` of a flag or an `Error` still
  // matches a record with the message alone.
  expect(attributes?.error).toEqual(described);
  expect(attributes?.___excludeParsing).toEqual(['error', 'otherProps']);
});

test('an empty list says so', () => {
  render(<StatusLayout empty />);
  expect(attributes).toMatchObject({ empty: true, emptyText: 'No items', error: undefined });
});

test('the skeleton has the shape of what is loading, unless the shop wants a spinner', () => {
  const { rerender } = render(<StatusLayout loading loadingLayout="product-grid" />);
  expect(screen.getAllByTestId('skeleton-card')).toHaveLength(12);

  // The layout is already mounted, so the change of settings has to draw it anew by itself,
  // without a rerender.
  act(() =>
    appPluginStoreApi()
      .getState()
      .setPlugins({ 'app-branding': { id: 'app-branding', settings: { defaultLoadingStyle: '1' } } }),
  );
  expect(screen.queryByTestId('skeleton-card')).toBeNull();

  // The spinner setting still holds here, which shows that the caller's own loading view goes
  // before it.
  rerender(<StatusLayout loading loadingComponent={() => <Text>Weaving…</Text>} />);
  expect(screen.getByText('Weaving…')).toBeVisible();
});
