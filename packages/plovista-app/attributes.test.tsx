/*
 * Renders a small view through the real attribute evaluation and checks that a list no longer
 * works as an array there, while `toList` gives it back at both levels of nesting.
 */
import { toList } from '@plovista/core/template/toList';
import type { ActionRecord } from '@plovista/core/types';
import { fireEvent, screen } from '@testing-library/react-native';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { renderBlock } from './testing/page';
import type { BlockViewProps } from './types';

interface SizeAttributes {
  groups?: { name: string; sizes?: string[] }[];
  style?: StyleProp<ViewStyle>;
  plovistaAction?: ActionRecord;
}

function Sizes({ attributes, onAction }: BlockViewProps<SizeAttributes>) {
  // The call below throws because `groups` arrives without a `map` method. It needs `groups` to be
  // set: on `undefined`, `?.` would skip the call and nothing would throw.
  const { groups, style, plovistaAction } = attributes;
  // @ts-expect-error: it would pass for a list, and crash
  expect(() => groups?.map(String)).toThrow();
  return (
    <View style={style}>
      {toList(groups).map(({ name, sizes }) => (
        <Text key={name} onPress={() => plovistaAction && onAction?.(plovistaAction)}>
          {[name, ...toList(sizes)].join(' ')}
        </Text>
      ))}
    </View>
  );
}

test('the types of attributes tell that lists arrive as records, at any depth', () => {
  const plovistaAction = { action: 'CHOOSE' };
  const groups = [{ name: 'Slim', sizes: ['{{blockItem.size}}', 'L'] }, { name: 'Loose' }];
  const { dispatched } = renderBlock(Sizes, {
    attributes: { groups, plovistaAction },
    blockData: { size: 'M' },
  });
  // The template takes 'M' from `blockData`, so name and sizes join to 'Slim M L'. 'Loose' has no
  // sizes and stays a bare name.
  fireEvent.press(screen.getByText('Slim M L'));
  expect(screen.getByText('Loose')).toBeTruthy();
  expect(dispatched).toEqual([plovistaAction]);
});
