import { useTranslate } from '@plovista/app/theme/translations';
import { hitArea } from '@plovista/ui/touchable/hitArea';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CloseSvg } from '../icons';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { GuardedTouchable } from './GuardedTouchable';
import { HvnText } from './HvnText';

const { color, spacing } = HvnStyleTokens;

interface TitleBarProps {
  title: string;
  onClose: () => void;
  /** A line parts it from what scrolls below. */
  isRuled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The first line of a sheet or a page: what it is about, and the way out. */
export const TitleBar = ({ title, onClose, isRuled, style }: TitleBarProps) => (
  <View style={[styles.bar, isRuled && styles.ruled, style]}>
    <HvnText size="lg" face="medium" accessibilityRole="header">
      {title}
    </HvnText>
    <CloseCross onPress={onClose} />
  </View>
);

/** Closes what it stands on. */
export function CloseCross({ onPress }: { onPress: () => void }) {
  const translate = useTranslate();
  return (
    <GuardedTouchable onPress={onPress} hitSlop={hitArea(16)} aria-label={translate('Close')}>
      <CloseSvg />
    </GuardedTouchable>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  ruled: { padding: spacing.md, borderBottomWidth: 1, borderBottomColor: color.brightGray },
});
