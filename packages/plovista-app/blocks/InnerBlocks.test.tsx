/*
 * Renders blocks with inner blocks in the shapes they may arrive in, and checks which of them are
 * drawn and in what order.
 */
import type { BlockRecord } from '@plovista/core/types';
import { screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { registerViews, renderBlock } from '../testing/page';
import type { BlockViewProps } from '../types';
import { InnerBlocks } from './InnerBlocks';
import { GridBlock } from './tiles/GridBlock';
import { ImageScrollerBlock } from './tiles/ImageScrollerBlock';

// Runs while the module loads, before the tests, since the blocks below are found by this name.
registerViews({
  'test/note': ({ attributes }: BlockViewProps<{ text?: string }>) => <Text>{attributes.text}</Text>,
});

const [one, two] = ['one', 'two'].map((text) => ({ name: 'test/note', attributes: { text } }));

// In the third row only `one` is a block record, so null, the text 'two' and undefined are dropped
// without an error.
test.each([
  ['a list', [one, two], ['one', 'two']],
  ['a list that a template has handed over', { 0: one, 1: two }, ['one', 'two']],
  ['entries that are no blocks', [null, one, 'two', undefined], ['one']],
  ['nothing', null, []],
])('inner blocks from %s', (_, innerBlocks, texts) => {
  renderBlock(InnerBlocks, { innerBlocks: innerBlocks as BlockRecord[] });
  // `queryAllByText` returns an empty list where `getAllByText` would throw, which the row without
  // blocks relies on.
  expect(screen.queryAllByText(/./).map(({ props }) => props.children)).toEqual(texts);
});

test.each([GridBlock, ImageScrollerBlock])('a titled section stands without inner blocks', (View) => {
  const attributes = { title: 'Shirts', showTitle: true };
  renderBlock(View, { attributes, innerBlocks: null as unknown as BlockRecord[] });
  expect(screen.getByText('Shirts')).toBeTruthy();
});
