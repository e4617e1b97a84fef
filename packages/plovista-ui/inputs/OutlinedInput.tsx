import { hexToRGBA } from '@plovista/app/theme/colors';
import { createStyleSheet, useStyles } from '@plovista/app/theme/styleSheet';
import { fieldFrame } from './fieldFrame';
import { Input, type InputProps } from './Input';

/** The text field of forms. The faint line of the plain one would not be found. */
export function OutlinedInput({ style, ...inputProps }: InputProps) {
  const { styles, theme } = useStyles(styleSheet);
  return (
    <Input
      placeholderTextColor={hexToRGBA(theme.colors.lightText, 0.7)}
      {...inputProps}
      style={[styles.frame, style]}
    />
  );
}

const styleSheet = createStyleSheet(({ colors }) => ({ frame: fieldFrame(colors) }));
