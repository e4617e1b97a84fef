import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps } from '@plovista/app/types';
import { usePageState } from '@plovista/core/state/pageState';
import { Touchable } from '@plovista/platform/touchable';
import { readProduct } from '@plovista/shopify/data/catalogue/productRecord';
import { HtmlView } from '@plovista/ui/base/html/HtmlView';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import type { Garment } from '../garment';
import { chooseFitTip, chooseTable } from './chooseTable';
import { chooseTips } from './measuringTips';
import type { SizeCell } from './sizeTables';

const { color, font, spacing } = HvnStyleTokens;

type Unit = 'in' | 'cm';

interface SizeChartProps {
  productType?: string;
  fit?: string;
  /** Leads from the heading of a measure to how it is taken, by the tip's place. */
  onMeasure?(tip: number): void;
}

const capitalized = (text: string) => text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

/** A measure in the chosen unit, a heading in small letters, the name of a size as it is. */
export function cellText({ label, size }: SizeCell, unit: Unit, isHeading: boolean): string {
  if (size !== undefined && unit === 'cm') return String(Math.round(size * 2.54));
  return isHeading ? capitalized(label) : label;
}

/** How to choose a garment's size, and how large it is in each. */
export function SizeChart({ productType, fit, onMeasure }: SizeChartProps) {
  const translate = useTranslate();
  const [unit, setUnit] = useState<Unit>('in');
  const tips = onMeasure ? chooseTips(productType, fit) : [];
  return (
    <View style={styles.chart}>
      <HvnText role="heading" face="semiBold" size="md">
        Fit Tips
      </HvnText>
      <HtmlView
        html={`<p>${translate(chooseFitTip(productType, fit))}</p>`}
        faces={{ regular: font.family.regular, bold: font.family.bold }}
        onLinkPress={() => {}}
      />
      <View role="radiogroup" aria-label={translate('Unit')} style={styles.units}>
        {(['in', 'cm'] as const).map((name) => (
          <Touchable
            key={name}
            role="radio"
            aria-checked={name === unit}
            aria-label={translate(name === 'in' ? 'Inches' : 'Centimetres')}
            hitSlop={6}
            onPress={() => setUnit(name)}
            style={[styles.unit, name === unit && { backgroundColor: color.primaryBlack }]}
          >
            <HvnText size="small" color={name === unit ? 'white' : 'primaryBlack'}>
              {name}
            </HvnText>
          </Touchable>
        ))}
      </View>
      <View style={styles.table}>
        {chooseTable(productType, fit).map((cells) => (
          <View key={cells[0]?.label} style={styles.column}>
            {cells.map((cell, row) => {
              const isHeading = row === 0;
              // A garment may have fewer tips than measures.
              const tip = tips.findIndex(({ label }) => isHeading && label === cell.label);
              const leads = tip >= 0;
              const text = (
                <HvnText
                  size="small"
                  face={isHeading || cell.isSize ? 'medium' : 'regular'}
                  color={isHeading ? 'white' : 'primaryBlack'}
                  style={[styles.text, leads && styles.leading]}
                >
                  {cellText(cell, unit, isHeading)}
                </HvnText>
              );
              const look = [styles.cell, isHeading ? styles.heading : row % 2 === 0 && styles.even];
              return leads ? (
                <Touchable key={cell.label} onPress={() => onMeasure?.(tip)} style={look}>
                  {text}
                </Touchable>
              ) : (
                // Two sizes may have the same measure, and the rows never move.
                <View key={row} style={look}>
                  {text}
                </View>
              );
            })}
          </View>
        ))}
      </View>
    </View>
  );
}

/** The size chart of the page's product. */
export function SizeGuideTable({ attributes, blockData }: BlockViewProps) {
  const pageData = usePageState((state) => state.blockData);
  const product = readProduct(attributes.blockItem) ?? readProduct(blockData) ?? readProduct(pageData);
  if (!product) return null;
  const { productType, custom_fit: fit }: Garment = product.node;
  return (
    <View style={styles.block}>
      <SizeChart productType={productType} fit={fit?.value ?? undefined} />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { padding: spacing.md, backgroundColor: color.white },
  chart: { gap: spacing.mini },
  units: {
    flexDirection: 'row',
    alignSelf: 'flex-end',
    marginBottom: spacing.nano,
    borderWidth: 1,
    borderColor: color.primaryBlack,
    borderRadius: spacing.nano,
  },
  unit: { minWidth: 44, minHeight: 32, alignItems: 'center', justifyContent: 'center' },
  table: { flexDirection: 'row', borderWidth: 1, borderColor: color.border1 },
  column: { flex: 1 },
  cell: {
    height: 44,
    paddingHorizontal: spacing.nano,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.white,
  },
  even: { backgroundColor: color.bgExLight },
  heading: { backgroundColor: color.primaryBlack },
  text: { textAlign: 'center' },
  leading: { textDecorationLine: 'underline' },
});
