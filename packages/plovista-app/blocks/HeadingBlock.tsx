import type { ActionRecord } from '@plovista/core/types';
import { Pressable, type TextStyle, View } from 'react-native';
import type { BlockViewProps } from '../types';
import { BaseText } from '../ui/BaseText';
import { actionOnPressHelper } from './actionOnPress';
import { type BoxAttributes, boxStyle } from './boxStyle';

export interface HeadingAttributes extends BoxAttributes {
  text?: string;
  color?: string;
  fontSize?: number;
  alignment?: TextStyle['textAlign'];
  bold?: unknown;
  italic?: unknown;
  underline?: unknown;
  lineThrough?: unknown;
  plovistaAction?: ActionRecord;
}

/**
 * A line of text in a styled box, which can run an action.
 *
 * This is how a block looks: a view that gets `BlockViewProps`, with the attributes it reads typed and given their
 * defaults, and presses that go through `actionOnPressHelper`.
 */
export function HeadingBlock({ attributes, clientId, onAction, onPress }: BlockViewProps<HeadingAttributes>) {
  const { text, color = '#000', fontSize = 14, alignment = 'left', advancedStyle } = attributes;
  const press = actionOnPressHelper({ attributes, onAction, onPress });
  const box = (
    <View style={boxStyle(attributes)}>
      <BaseText
        fontFamily={attributes.bold ? 'bold' : 'regular'}
        size={Number(fontSize)}
        color={color}
        style={{
          textAlign: alignment,
          fontStyle: attributes.italic ? 'italic' : 'normal',
          textDecorationLine: attributes.underline
            ? 'underline'
            : attributes.lineThrough
              ? 'line-through'
              : 'none',
        }}
      >
        {text}
      </BaseText>
    </View>
  );
  return press ? (
    <Pressable style={advancedStyle} testID={clientId} onPress={press} accessibilityRole="button">
      {box}
    </Pressable>
  ) : (
    <View style={advancedStyle} testID={clientId} accessible accessibilityRole="header">
      {box}
    </View>
  );
}
