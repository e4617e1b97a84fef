import type { BlockViewProps } from '@plovista/app/types';
import { View } from 'react-native';
import { HvnText } from './HvnText';

const faces = [
  ['Bold', 'bold'],
  ['Semi Bold', 'semiBold'],
  ['Regular', 'regular'],
] as const;

/** A text in each weight of the theme's typeface. */
export function Fonts({ attributes }: BlockViewProps<{ text?: string; font_size?: string | number }>) {
  const size = Number.parseInt(String(attributes.font_size), 10) || 14;
  return (
    <View>
      {faces.map(([caption, face]) => (
        <View key={face}>
          <HvnText>{caption}</HvnText>
          <HvnText face={face} style={{ fontSize: size }}>
            {attributes.text}
          </HvnText>
        </View>
      ))}
    </View>
  );
}
