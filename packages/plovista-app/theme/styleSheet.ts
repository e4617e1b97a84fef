import { createContext, useContext } from 'react';
import { StyleSheet } from 'react-native';
import { type Theme, themes } from './theme';

/** Gives the named styles for a theme; they are computed once for each theme record. */
export type ThemedStyleSheet<S> = (theme: Theme) => S;

export function createStyleSheet<S extends StyleSheet.NamedStyles<S>>(
  build: (theme: Theme) => S,
): ThemedStyleSheet<S> {
  const computed = new WeakMap<Theme, S>();
  return (theme) => {
    const known = computed.get(theme);
    if (known) return known;
    const styles = StyleSheet.create(build(theme));
    computed.set(theme, styles);
    return styles;
  };
}

/** Views that stand outside every theme provider get the light theme. */
export const StyleThemeContext = createContext<Theme>(themes.light);

const noStyles = createStyleSheet(() => ({}));

/** The styles of a sheet for the current theme. The caller draws again when the theme changes. */
export function useStyles(): { styles: object; theme: Theme };
export function useStyles<S>(sheet: ThemedStyleSheet<S>): { styles: S; theme: Theme };
export function useStyles(sheet: ThemedStyleSheet<unknown> = noStyles) {
  const theme = useContext(StyleThemeContext);
  return { styles: sheet(theme), theme };
}
