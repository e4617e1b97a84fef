import type { ExtensionSettings } from '@plovista/core/plugins/extensionSettings';
import type { UnknownRecord } from '@plovista/core/types';
import { type Colors, darkColors, hexToRGBA, lightColors } from './colors';
import { customFont } from './customFont';

export type ColorScheme = 'light' | 'dark';

const scale = { xs: 2, sm: 4, md: 6, lg: 8, xl: 12, '2xl': 16, '3xl': 24 };

const base = {
  spacings: scale,
  borderRadii: scale,
  fontFamily: {
    regular: customFont('regular', 'SFProDisplay-Regular'),
    medium: customFont('medium', 'SFProDisplay-Medium'),
    bold: customFont('bold', 'SFProDisplay-Bold'),
  },
  utils: { hexToRGBA },
};

/** What styles are computed from. Plug-ins may add colours of their own. */
export type Theme = typeof base & { colors: Colors };

export const themes: Record<ColorScheme, Theme> = {
  light: { ...base, colors: lightColors },
  dark: { ...base, colors: darkColors },
};

/** Settings are named "group_entry", so `color_primary` is the entry "primary" of the group "color". */
function readGroup(settings: object, group: string): UnknownRecord {
  const entries = Object.entries(settings).map(([key, value]) => ({ path: key.split('_'), value }));
  return Object.fromEntries(
    entries.flatMap(({ path: [first, name], value }) => (first === group && name ? [[name, value]] : [])),
  );
}

/** An empty setting means that nobody chose a value. */
function texts(values: unknown): Record<string, string> {
  const entries = Object.entries(values ?? {}).filter(([, value]) => typeof value === 'string' && value);
  return Object.fromEntries(entries);
}

/** Lays the shop's own colours and fonts over the theme of a scheme; the dark one has a record of its own. */
export function brandedTheme(scheme: ColorScheme, branding?: ExtensionSettings['app-branding']): Theme {
  const theme = themes[scheme];
  if (!branding) return theme;
  const overrides = (
    scheme === 'dark' ? (branding.darkColors ?? {}) : readGroup(branding, 'color')
  ) as UnknownRecord;
  return {
    ...theme,
    colors: { ...theme.colors, ...texts(overrides) },
    fontFamily: { ...theme.fontFamily, ...texts(overrides.fontFamily) },
  };
}
