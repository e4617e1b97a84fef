import { Icon } from '@plovista/app/ui/Icon';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnText } from './HvnText';

const { color, spacing, svgSize } = HvnStyleTokens;

/** A line of crumbs, to show what one looks like. */
export const HvnBreadCrumbs = () => (
  <View style={styles.line}>
    {['One', 'Two', 'Three'].map((crumb) => (
      <View key={crumb} style={styles.crumb}>
        <Icon name="chevron-left" size={svgSize.size.md} color={color.lightText} />
        <HvnText color="lightText">{crumb}</HvnText>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: spacing.small, padding: spacing.base },
  crumb: { flexDirection: 'row', alignItems: 'center' },
});
