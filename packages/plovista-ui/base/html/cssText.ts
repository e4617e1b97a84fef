import type { TextStyle } from 'react-native';

type Reader = (value: string) => TextStyle;

const points = (value: string): number | undefined => {
  const [, number, unit] = /^(-?[\d.]+)(px|pt|em|rem)?$/i.exec(value) ?? [];
  if (number === undefined) return undefined;
  const factor = { pt: 4 / 3, em: 14, rem: 14 }[unit?.toLowerCase() ?? ''] ?? 1;
  return Number.parseFloat(number) * factor;
};

const oneOf = <T extends string>(value: string, allowed: readonly T[]): T | undefined =>
  allowed.find((word) => word === value.toLowerCase());

/** Colours as phones know them; a variable or a gradient of the web site is none. */
const color = (value: string): string | undefined =>
  /^(#[\da-f]{3,8}|[a-z]+|(rgb|hsl)a?\([\d\s.,%/]+\))$/i.test(value) ? value : undefined;

const weight = (value: string): TextStyle['fontWeight'] =>
  oneOf(value, ['normal', 'bold', '100', '200', '300', '400', '500', '600', '700', '800', '900'] as const);

/** What counts of an inline style. The app's own typeface, spacing and places stay. */
const readers: Record<string, Reader> = {
  color: (value) => ({ color: color(value) }),
  'background-color': (value) => ({ backgroundColor: color(value) }),
  'font-size': (value) => ({ fontSize: points(value) }),
  'font-style': (value) => ({ fontStyle: oneOf(value, ['normal', 'italic'] as const) }),
  'font-weight': (value) => ({ fontWeight: weight(value) }),
  'text-align': (value) => ({ textAlign: oneOf(value, ['left', 'right', 'center', 'justify'] as const) }),
  'text-decoration': (value) => ({
    textDecorationLine: oneOf(value, ['none', 'underline', 'line-through'] as const),
  }),
};

/** What a `style` attribute declares, name by name. */
const declarations = (style: string): [name: string, value: string][] =>
  style.split(';').map((declaration) => {
    const colon = declaration.indexOf(':');
    const value = declaration.slice(colon + 1).replace(/!important/i, '');
    return [declaration.slice(0, colon).trim().toLowerCase(), value.trim()];
  });

/** The `width` or the `height` of a `style` attribute, in points or in percent; nothing where it is left open. */
export function lengthOf(style = '', wanted: 'width' | 'height'): number | `${number}%` | undefined {
  const value = declarations(style).findLast(([name]) => name === wanted)?.[1] ?? '';
  const percent = /^([\d.]+)%$/.exec(value)?.[1];
  return percent ? `${Math.min(Number(percent), 100)}%` : points(value) || undefined;
}

/** Reads the `style` attribute of an element; what it can't read is left out. */
export function cssText(style = ''): TextStyle {
  const declared = declarations(style).flatMap(([name, value]) => {
    const reader = Object.hasOwn(readers, name) ? readers[name] : undefined;
    return reader ? Object.entries(reader(value)) : [];
  });
  return Object.fromEntries(declared.filter(([, value]) => value !== undefined));
}
