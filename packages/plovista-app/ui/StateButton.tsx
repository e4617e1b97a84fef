/*
 * Draws one rounded button in the theme's primary colours and translates its label itself, so
 * callers pass the untranslated text.
 */
import { Touchable } from '@plovista/platform/touchable';
import type { StyleProp, ViewStyle } from 'react-native';
import { createStyleSheet, useStyles } from '../theme/styleSheet';
import { useTranslate } from '../theme/translations';
import { CategoryText } from './CategoryText';

interface StateButtonProps {
  onPress: () => void;
  /**
   * Comes after the button's own style, so whatever it sets wins; the minimum of 45 by 120 stays
   * unless it is set here too.
   */
  style?: StyleProp<ViewStyle>;
  /**
   * A plain string and not a node, because it is handed to `translate` before it is drawn.
   */
  children: string;
}

/** The way out of a page or a list that has failed, or has nothing to show. */
export function StateButton({ onPress, style, children }: StateButtonProps) {
  const translate = useTranslate();
  const { styles, theme } = useStyles(styleSheet);
  return (
    <Touchable onPress={onPress} style={[styles.button, style]}>
      <CategoryText fontColor={theme.colors.primaryButtonText}>{translate(children)}</CategoryText>
    </Touchable>
  );
}

const styleSheet = createStyleSheet(({ colors, borderRadii }) => ({
  button: {
    minHeight: 45,
    minWidth: 120,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: borderRadii['2xl'],
    backgroundColor: colors.primaryButtonBackground,
  },
}));
