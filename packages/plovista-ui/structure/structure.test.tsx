import { dispatched } from '@plovista/app/testing/actions';
import { registerViews, renderBlock } from '@plovista/app/testing/page';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { UiText } from '../content/UiText';
import { BasicTabs } from '../tabs/BasicTabs';
import { Accordion } from './Accordion';
import { ColumContainer } from './columns';
import { FloatingButton } from './FloatingButton';
import { PageHead } from './PageHead';

registerViews({ 'test/text': UiText });

const text = (content: string) => ({ name: 'test/text', attributes: { content } });
const group = (content: string, title?: string) => ({
  name: 'test/group',
  attributes: { title },
  innerBlocks: [text(content)],
});

test.each([
  ['nothing to hold', {}, false],
  ['a condition that is a flag', { data: 'Linen', obeyShowOnlyIf: true, showOnlyIf: true }, false],
  ['a condition that is an empty list', { data: 'Linen', obeyShowOnlyIf: true, showOnlyIf: [] }, false],
  ['a condition with a text', { data: 'Linen', obeyShowOnlyIf: true, showOnlyIf: 'yes' }, true],
  ['a condition that it does not obey', { data: 'Linen', showOnlyIf: '' }, true],
])('whether an accordion with %s shows', (_, attributes, isShown) => {
  renderBlock(Accordion, { attributes: { title: 'Fabric', ...attributes } });
  expect(screen.queryAllByText('Fabric')).toHaveLength(isShown ? 1 : 0);
});

test('an accordion folds its inner blocks, which come before its text, also while it loads', () => {
  renderBlock(Accordion, {
    attributes: { title: 'Fabric', data: 'Only a text', loading: true },
    innerBlocks: [text('Woven in {{blockItem.town}}')],
    blockData: { town: 'Biella' },
  });
  const title = () => screen.getByRole('button', { name: 'Fabric' });
  fireEvent.press(title());
  expect(screen.getByText('Woven in Biella')).toBeOnTheScreen();
  expect(screen.queryByText('Only a text')).toBeNull();
  fireEvent.press(title());
  expect(screen.queryByText('Woven in Biella')).toBeNull();
});

test('an accordion shows all views that it is given', () => {
  const data = [<Text key="wool">Wool</Text>, <Text key="silk">Silk</Text>];
  renderBlock(Accordion, { attributes: { title: 'Fabric', initiallyExpanded: true, data } });
  expect(screen.getByText('Wool')).toBeOnTheScreen();
  expect(screen.getByText('Silk')).toBeOnTheScreen();
});

test('a caller that takes the presses of an accordion also says whether it is open', () => {
  const onPress = jest.fn();
  const accordion = (active: boolean) => (
    <Accordion attributes={{ title: 'Size', data: '38', active }} onPress={onPress} />
  );
  render(accordion(false));
  fireEvent.press(screen.getByText('Size'));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('38')).toBeNull();
  screen.rerender(accordion(true));
  expect(screen.getByText('38')).toBeOnTheScreen();
});

test('each inner block is a tab; one without a name is counted', () => {
  renderBlock(BasicTabs, {
    attributes: { customData: [] },
    innerBlocks: [group('All shirts', 'Shirts'), group('All trousers')],
  });
  expect(screen.getByText('All shirts')).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('tab', { name: 'Tab 2' }));
  expect(screen.getByText('All trousers')).toBeOnTheScreen();
  expect(screen.queryByText('All shirts')).toBeNull();
  expect(screen.getByRole('tab', { name: 'Tab 2', selected: true })).toBeOnTheScreen();
});

test('each entry of a list is a tab, over which all inner blocks are drawn', () => {
  renderBlock(BasicTabs, {
    attributes: { customData: [{ of: { name: 'S' } }, { of: { name: 'M' } }], customDataTabTitle: 'of.name' },
    innerBlocks: [text('Size {{blockItem.of.name}}'), text('{{blockItem.of.name}} is here')],
  });
  fireEvent.press(screen.getByRole('tab', { name: 'M' }));
  expect(screen.getByText('Size M')).toBeOnTheScreen();
  expect(screen.getByText('M is here')).toBeOnTheScreen();
});

test('a column shows the first of its blocks', () => {
  const column = { name: 'core/column', innerBlocks: [text('First'), text('Second')] };
  renderBlock(ColumContainer, { innerBlocks: [column, { name: 'core/column' }] });
  expect(screen.getByText('First')).toBeOnTheScreen();
  expect(screen.queryByText('Second')).toBeNull();
});

test('the head of a list changes between a list and a grid', () => {
  const { page } = renderBlock(PageHead, { attributes: { title: 'Linen' } });
  fireEvent.press(screen.getByRole('button', { name: 'Show as a grid' }));
  expect(page().numColumns).toBe(2);
  fireEvent.press(screen.getByRole('button', { name: 'Show as a list' }));
  expect(page().numColumns).toBe(1);
});

test('a floating button shows when it is to, runs its action, and stays closed', async () => {
  const attributes = { label: 'Filters', iconName: 'filter', plovistaAction: { action: 'FILTER' } };
  renderBlock(FloatingButton, { attributes });
  expect(screen.queryByRole('button')).toBeNull();

  renderBlock(FloatingButton, { attributes: { ...attributes, visibilityStatus: true } });
  fireEvent.press(screen.getByRole('button', { name: 'Filters' }));
  await act(async () => {});
  expect(dispatched).toEqual([{ action: 'FILTER' }]);
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect(screen.queryByRole('button')).toBeNull();
});
