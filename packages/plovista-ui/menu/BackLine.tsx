import { useTranslate } from '@plovista/app/theme/translations';
import { Icon } from '@plovista/app/ui/Icon';
import { StyleSheet } from 'react-native';
import { ThemeText } from '../text/ThemeText';
import { AppTouchable } from '../touchable/AppTouchable';

/** Names the level that is shown, and leads back to the one before. */
export function BackLine({ title = '', onPress }: { title?: string; onPress: () => void }) {
  const translate = useTranslate();
  const back = translate('Back');
  return (
    <AppTouchable
      accessibilityLabel={title ? `${back}: ${translate(title)}` : back}
      onPress={onPress}
      style={({ pressed }) => [styles.line, pressed && styles.pressed]}
    >
      <Icon name="arrow-left" size={18} color="#212121" />
      <ThemeText size="md" color="#4F4F4F" numberOfLines={1} style={styles.title}>
        {title}
      </ThemeText>
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  line: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  pressed: { opacity: 0.6 },
  title: { flexShrink: 1 },
});
