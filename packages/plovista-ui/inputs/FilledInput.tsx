import { hexToRGBA } from '@plovista/app/theme/colors';
import { createStyleSheet, useStyles } from '@plovista/app/theme/styleSheet';
import { Input, type InputProps } from './Input';

/** The text field on a ground of its own, for pages on which its faint line alone would not be found. */
export function FilledInput({ style, ...inputProps }: InputProps) {
  const { styles, theme } = useStyles(styleSheet);
  return (
    <Input
      placeholderTextColor={hexToRGBA(theme.colors.lightText, 0.7)}
      {...inputProps}
      style={[styles.ground, style]}
    />
  );
}

const styleSheet = createStyleSheet(({ colors }) => ({
  ground: { borderRadius: 6, backgroundColor: colors.lightBackground },
}));
