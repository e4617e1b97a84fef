import { useTranslate } from '@plovista/app/theme/translations';
import { Touchable } from '@plovista/platform/touchable';
import type { VariantEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Svg, { Line } from 'react-native-svg';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { type StaticSize, sizeOf } from './productSizes';

const { color, spacing } = HvnStyleTokens;

/** What counts as a screen's width where a window is wider than that of a tablet. */
const widest = 768;

interface CellsProps {
  sizes: (VariantEdge | StaticSize)[];
  selected?: string | null;
  onPick(size: string): void;
}

/** The sizes, six in a row. */
export function Cells({ sizes, selected, onPick }: CellsProps) {
  const translate = useTranslate();
  const width = Math.min(useWindowDimensions().width, widest);
  const box = { minWidth: width / 8.43, height: width / 9.5 };
  // What a row of six leaves on a narrow phone, less a little for rounding.
  const left = width - 2 * spacing.md - 6 * box.minWidth;
  const gap = Math.min(width / 24.5, left / 5 - 0.1);
  const fontSize = width / 26.78;
  return (
    <View role="radiogroup" aria-label={translate('Size')} style={[styles.grid, { gap, maxWidth: width }]}>
      {sizes.map((entry) => {
        const size = sizeOf(entry) ?? '';
        const isSelected = size === selected;
        const isSoldOut = !entry.node.availableForSale;
        const isDark = isSelected && !isSoldOut;
        return (
          <Touchable
            key={size}
            role="radio"
            aria-checked={isSelected}
            aria-label={isSoldOut ? `${size}, ${translate('Sold out')}` : size}
            disabled={isSoldOut}
            hitSlop={4}
            onPress={() => onPick(size)}
            style={[
              styles.cell,
              box,
              isDark && styles.selected,
              isSoldOut && styles.soldOut,
              isSoldOut && isSelected && { borderColor: color.primaryBlack },
            ]}
          >
            {isSoldOut && <Stroke />}
            <HvnText
              numberOfLines={1}
              style={{ fontSize }}
              color={isDark ? 'white' : isSoldOut ? 'textSemiLight' : 'primaryBlack'}
            >
              {size}
            </HvnText>
          </Touchable>
        );
      })}
    </View>
  );
}

/** From corner to corner. */
const Stroke = () => (
  <Svg style={StyleSheet.absoluteFill} width="100%" height="100%" aria-hidden>
    <Line x1="0" y1="100%" x2="100%" y2="0" stroke={color.pagination1} strokeWidth={1} />
  </Svg>
);

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: 4,
    borderWidth: 1,
    borderColor: color.border1,
    backgroundColor: color.white,
  },
  selected: { backgroundColor: color.primaryBlack, borderColor: color.primaryBlack },
  soldOut: { backgroundColor: color.bgNew },
});
