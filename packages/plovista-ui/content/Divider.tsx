import type { BlockViewProps } from '@plovista/app/types';
import { View } from 'react-native';
import { wholeNumber } from './pageNumbers';

interface DividerAttributes {
  /** How thick the line is. */
  borderWidth?: number | string;
  borderColor?: string;
  /** The space above and below it. */
  gap?: number | string;
}

/** A line between two blocks. */
export const Divider = ({
  attributes: { borderWidth = 1, borderColor = '#E9EDF1', gap = 0 },
}: BlockViewProps<DividerAttributes>) => (
  <View
    style={{
      height: wholeNumber(borderWidth),
      marginVertical: wholeNumber(gap),
      backgroundColor: borderColor,
    }}
  />
);
