/*
 * A title line with a close button, above a thin divider. Pressing the button sends GO_BACK to the
 * page, which does the closing.
 */
import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps } from '@plovista/app/types';
import { hitArea } from '@plovista/ui/touchable/hitArea';
import { StyleSheet, View } from 'react-native';
import { CloseSvg } from '../../icons';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { RowTitle } from '../RowTitle';

const { color, spacing } = HvnStyleTokens;

export function SimilarProductsHeader({ onAction }: BlockViewProps) {
  // Needed for the label of the close button, which shows an icon and no text that a screen reader
  // could speak.
  const translate = useTranslate();
  return (
    <View style={styles.header}>
      <View style={styles.line}>
        <RowTitle size="lg">Viewing Similar Products</RowTitle>
        <GuardedTouchable
          onPress={() => void onAction?.({ action: 'GO_BACK' })}
          aria-label={translate('Close')}
          hitSlop={hitArea(18, 18)}
        >
          <CloseSvg width={18} height={18} />
        </GuardedTouchable>
      </View>
      <View style={styles.divider} />
    </View>
  );
}

/**
 * The side padding belongs to the line and not to the header, so the divider below runs across the
 * full width.
 */
const styles = StyleSheet.create({
  header: { paddingBottom: spacing.base, backgroundColor: color.white },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: spacing.md,
  },
  divider: { height: 1, backgroundColor: color.brightGray },
});
