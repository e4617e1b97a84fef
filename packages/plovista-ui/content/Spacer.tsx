import type { BlockViewProps } from '@plovista/app/types';
import { View } from 'react-native';
import { wholeNumber } from './pageNumbers';

/** Empty space between two blocks. */
export const Spacer = ({
  attributes: { height = 10, backgroundColor = 'transparent' },
}: BlockViewProps<{ height?: number | string; backgroundColor?: string }>) => (
  <View style={{ height: wholeNumber(height), backgroundColor }} />
);
