import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps } from '@plovista/app/types';
import { hitArea } from '@plovista/ui/touchable/hitArea';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CloseSvg } from '../../icons';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';

const { color, spacing } = HvnStyleTokens;

/** The bar above the account's page. */
export function HvnProfileHeader({ onAction }: BlockViewProps) {
  const { top } = useSafeAreaInsets();
  const translate = useTranslate();
  return (
    <View style={[styles.bar, { paddingTop: top }]}>
      <HvnText face="medium" size="lg" accessibilityRole="header">
        Profile
      </HvnText>
      <GuardedTouchable
        onPress={() => void onAction?.({ action: 'GO_BACK' })}
        accessibilityLabel={translate('Close')}
        hitSlop={hitArea(16)}
      >
        <CloseSvg />
      </GuardedTouchable>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: spacing.md,
    backgroundColor: color.white,
  },
});
