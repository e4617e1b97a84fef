import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps } from '@plovista/app/types';
import { StyleSheet, View } from 'react-native';
import { HeaderBackIcon } from '../../icons/HeaderBackIcon';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';

const { color, spacing } = HvnStyleTokens;

/** The way back, and what the page is called. */
export function StoreHeader({ attributes: { title }, onAction }: BlockViewProps<{ title?: string }>) {
  const translate = useTranslate();
  return (
    <View style={styles.bar}>
      <GuardedTouchable
        onPress={() => void onAction?.({ action: 'GO_BACK' })}
        accessibilityLabel={translate('Back')}
        style={styles.back}
      >
        <HeaderBackIcon />
      </GuardedTouchable>
      <HvnText face="medium" size="lg" accessibilityRole="header">
        {title}
      </HvnText>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.nano,
    backgroundColor: color.white,
  },
  back: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
