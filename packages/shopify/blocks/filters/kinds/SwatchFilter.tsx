import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { StyleSheet, View } from 'react-native';
import type { FilterValue } from '../../../hooks/filters/types';
import type { FilterKindProps } from './filterKind';
import { ValueBox } from './ValueBox';

/** Values to tick that plug-ins have given a colour or a picture. */
export function SwatchFilter({
  item,
  ...choice
}: Pick<FilterKindProps, 'item' | 'filterKey' | 'selectFilter' | 'removeFilter'>) {
  return item.values.map((value) => (
    <ValueBox
      key={value.id}
      {...choice}
      value={value}
      accessibilityLabel={`${value.label} (${value.count})`}
      label={
        <View style={styles.label}>
          <Swatch value={value} isCapital={item.upper_case === true} />
          <ThemeText size="sm" color="#64748B">
            {`(${value.count})`}
          </ThemeText>
        </View>
      }
    />
  ));
}

function Swatch({ value, isCapital }: { value: FilterValue; isCapital: boolean }) {
  const { displayType, image, color_code: color, label } = value;
  if (displayType === 'IMAGE' && image)
    return (
      <View style={styles.swatch}>
        <UrlImage uri={image} resizeMode="cover" style={styles.picture} />
      </View>
    );
  if (displayType === 'COLOR_CODE' && color)
    return <View style={[styles.swatch, { backgroundColor: color }]} />;
  return (
    <ThemeText fontFamily="medium" style={isCapital && styles.capitals}>
      {label}
    </ThemeText>
  );
}

const styles = StyleSheet.create({
  label: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  swatch: { width: 50, height: 22, borderRadius: 11, overflow: 'hidden' },
  picture: { width: 50, height: 22 },
  capitals: { textTransform: 'capitalize' },
});
