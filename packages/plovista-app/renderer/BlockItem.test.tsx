import type { BlockRecord } from '@plovista/core/types';
import { act, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { registerViews, renderPage } from '../testing/page';
import type { BlockViewProps } from '../types';

const draws: string[] = [];

registerViews({
  'test/label': ({ attributes, clientId = '' }: BlockViewProps<{ text?: unknown }>) => {
    draws.push(clientId);
    return <Text>{String(attributes.text)}</Text>;
  },
  'test/badge': ({ attributes }: BlockViewProps<{ text?: unknown }>) => (
    <Text>Badge {String(attributes.text)}</Text>
  ),
  'test/keys': ({ attributes }: BlockViewProps) => <Text>{JSON.stringify(attributes)}</Text>,
  // biome-ignore lint/suspicious/noExplicitAny: a registration from downloaded code can lack its view
  'test/no-view': undefined as any,
});

const label = (attributes: BlockRecord['attributes'], clientId?: string): BlockRecord => ({
  name: 'test/label',
  clientId,
  attributes,
});

const products = { source: 'variables', attributes: { params: '{{["Shirt", "Socks"]}}' } };

it('draws a block with its templates evaluated, and its neighbours when it has no type or no view', () => {
  renderPage(
    [
      label({ text: 'Hi {{blockItem.name}}' }),
      { name: 'test/unknown' },
      { name: 'constructor' },
      { name: 'test/no-view' },
      label({ text: '{{missing.name}}' }),
      label({ text: '{{1 + 1}}', __experimentalDisableListItemParser: true }),
    ],
    { blockData: { name: 'Asha' } },
  );
  for (const text of ['Hi Asha', 'null', '', '{{1 + 1}}']) expect(screen.getByText(text)).toBeOnTheScreen();
});

it('gives a view without attributes the data and an empty style', () => {
  renderPage([{ name: 'test/keys' }], { blockData: { a: 1 } });
  expect(screen.getByText('{"blockItem":{"a":1},"__plovistaCustomStyles":{}}')).toBeOnTheScreen();
});

it.each([
  [false, false],
  ['false', false],
  ['0', false],
  ['{{blockItem.shown}}', false],
  [0, true],
  ['', true],
  ['no', true],
  [null, true],
])('with __display %p is shown: %p', (__display, isShown) => {
  renderPage([label({ text: 'Here', __display })], { blockData: { shown: false } });
  expect(screen.queryAllByText('Here')).toHaveLength(isShown ? 1 : 0);
});

it.each([
  [true, 2],
  ['Yes', 2],
  ['1', 2],
  ['true', 1],
  [1, 1],
  [undefined, 1],
])('with a data source whose repeatable is %p is drawn %d times', async (repeatable, times) => {
  renderPage([label({ text: 'Item', dataSource: { ...products, repeatable } })]);
  expect(await screen.findAllByText('Item')).toHaveLength(times);
});

it('draws the block that an item brings in place of its own', async () => {
  const custom = (enabled: unknown) => ({
    title: 'Sale',
    ___plovistacustomblock: {
      enabled,
      block: { name: 'test/badge', attributes: { text: '{{blockItem.title}}!' } },
    },
  });
  const params = [{ title: 'Shirt' }, custom(true), custom('true')];
  const dataSource = { source: 'variables', attributes: { params: '{{blockData}}' }, repeatable: 'Yes' };
  renderPage([label({ text: '{{blockItem.title}}', dataSource })], { blockData: params });
  expect(await screen.findByText('Badge Sale!')).toBeOnTheScreen();
  expect(screen.getByText('Shirt')).toBeOnTheScreen();
  expect(screen.getByText('Sale')).toBeOnTheScreen();
});

it('draws only the blocks that name a changed page variable', () => {
  const { page } = renderPage([
    label({ text: 'Size {{pageState.size}}' }, 'size'),
    label({ text: 'Color {{pageState.color}}' }, 'color'),
    label({ text: 'Plain' }, 'plain'),
  ]);
  draws.length = 0;
  act(() => page().setPageStateVar('size', 'M'));
  expect(screen.getByText('Size M')).toBeOnTheScreen();
  expect(draws).toEqual(['size']);
});
