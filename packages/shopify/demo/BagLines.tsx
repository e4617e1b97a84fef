/*
 * Lists the bag's lines in the cart's order, keyed by line id, and hands onAction to the cart and
 * to each BagLine.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { View } from 'react-native';
import { useCart } from '../data/cart/useCart';
import { BagLine } from './BagLine';

export function BagLines({ onAction }: BlockViewProps) {
  const { lines } = useCart({ onAction });
  return (
    <View>
      {lines.map((line) => (
        <BagLine key={line.id} line={line} onAction={onAction} />
      ))}
    </View>
  );
}
