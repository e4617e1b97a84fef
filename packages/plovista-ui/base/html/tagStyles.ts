import type { TextStyle } from 'react-native';

/** The looks of elements, by tag name. */
export type TagStyles = Record<string, TextStyle>;

const leaning: TextStyle = { fontStyle: 'italic' };
const underlined: TextStyle = { textDecorationLine: 'underline' };
const struck: TextStyle = { textDecorationLine: 'line-through' };
const small: TextStyle = { fontSize: 11 };
const code: TextStyle = { fontFamily: 'monospace' };

const standard: TagStyles = {
  h1: { fontSize: 24 },
  h2: { fontSize: 20 },
  h3: { fontSize: 18 },
  h4: { fontSize: 16 },
  h5: { fontSize: 14 },
  h6: { fontSize: 13 },
  i: leaning,
  em: leaning,
  cite: leaning,
  u: underlined,
  ins: underlined,
  s: struck,
  del: struck,
  strike: struck,
  a: { ...underlined, color: '#245dc1' },
  small,
  sub: small,
  sup: small,
  code,
  pre: code,
};

/** A caller's entry takes the place of the standard one. */
export const tagStylesWith = (boldFace: string, own: TagStyles = {}): TagStyles => {
  // The face is bold by itself; Android would thicken it once more.
  const bold: TextStyle = { fontFamily: boldFace, fontWeight: 'normal' };
  const headings = ['h1', 'h2', 'h3', 'h4', 'h5', 'h6'].map((tag) => [tag, { ...standard[tag], ...bold }]);
  return { ...standard, ...Object.fromEntries(headings), b: bold, strong: bold, th: bold, ...own };
};
