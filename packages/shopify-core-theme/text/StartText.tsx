import { isRightToLeft } from '@plovista/app/start/textDirection';
import { useLanguage } from '@plovista/app/theme/translations';
import { ThemeText, type ThemeTextProps } from '@plovista/ui/text/ThemeText';
import { Platform } from 'react-native';

/** A text that begins where the layout does, also when its script runs the other way, as names and addresses may. */
export function StartText({ style, ...textProps }: ThemeTextProps) {
  const isTurned = isRightToLeft(useLanguage());
  // Phones turn "left" around by themselves.
  const textAlign = isTurned && Platform.OS === 'web' ? 'right' : 'left';
  return <ThemeText {...textProps} style={[{ textAlign }, style]} />;
}
