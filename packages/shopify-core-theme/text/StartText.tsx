import { useTextAlign } from '@plovista/app/theme/layoutDirection';
import { ThemeText, type ThemeTextProps } from '@plovista/ui/text/ThemeText';

/** A text that begins where the layout does, also when its script runs the other way, as names and addresses may. */
export const StartText = ({ style, ...textProps }: ThemeTextProps) => (
  <ThemeText {...textProps} style={[{ textAlign: useTextAlign() }, style]} />
);
