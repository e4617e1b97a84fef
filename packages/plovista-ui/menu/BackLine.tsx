import { useTranslate } from '@plovista/app/theme/translations';
import { Icon } from '@plovista/app/ui/Icon';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { ThemeText } from '../text/ThemeText';
import { AppTouchable } from '../touchable/AppTouchable';

interface BackLineProps {
  title?: string;
  onPress: () => void;
  titleStyle?: StyleProp<TextStyle>;
}

/** Names the level that is shown, and leads back to the one before. */
export function BackLine({ title = '', onPress, titleStyle }: BackLineProps) {
  const translate = useTranslate();
  const back = translate('Back');
  return (
    <AppTouchable
      accessibilityLabel={title ? `${back}: ${translate(title)}` : back}
      onPress={onPress}
      style={({ pressed }) => [styles.line, pressed && styles.pressed]}
    >
      <Icon name="arrow-left" size={18} color="#212121" />
      <ThemeText size="md" color="#4F4F4F" numberOfLines={1} style={[styles.title, titleStyle]}>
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
