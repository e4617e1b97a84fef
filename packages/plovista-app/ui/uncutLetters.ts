import { StyleSheet, type TextProps, type TextStyle } from 'react-native';

/**
 * For the end of a text's style. A text that keeps to so many lines is cut at its box, and the box that a typeface asks
 * for ends above the foot of a small "g".
 */
export function uncutLetters({ numberOfLines, style }: TextProps): TextStyle | undefined {
  if (!numberOfLines) return undefined;
  const { fontSize, lineHeight } = StyleSheet.flatten(style) ?? {};
  return fontSize && !lineHeight ? { lineHeight: Math.ceil(fontSize * 1.25) } : undefined;
}
