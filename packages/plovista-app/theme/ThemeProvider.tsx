import { usePluginStore } from '@plovista/core/plugins/store';
import { StatusBar } from '@plovista/platform/statusBar';
import { createContext, type ReactNode, useContext } from 'react';
import { useColorScheme } from 'react-native';
import { StyleThemeContext } from './styleSheet';
import { brandedTheme, type ColorScheme } from './theme';

const SchemeContext = createContext<{ theme?: ColorScheme }>({});

/** The colour scheme that the app shows; empty outside the theme provider. */
export const useTheme = () => useContext(SchemeContext);

/** Whether the shop lets the app follow the phone's light or dark scheme. Without that the app stays light. */
export const useFollowsSystemScheme = (): boolean =>
  usePluginStore((state) => Boolean(state.plugins['app-branding']?.settings?.isSystemThemeSwitchEnabled));

export function ThemeProvider({ children }: { children?: ReactNode }) {
  const branding = usePluginStore((state) => state.plugins['app-branding']?.settings);
  const followsSystem = useFollowsSystemScheme();
  const systemScheme = useColorScheme();
  const scheme = followsSystem && systemScheme === 'dark' ? 'dark' : 'light';
  const theme = brandedTheme(scheme, branding);

  return (
    <SchemeContext value={{ theme: scheme }}>
      <StyleThemeContext value={theme}>
        {followsSystem && (
          <StatusBar
            backgroundColor={theme.colors.statusbar}
            barStyle={scheme === 'light' ? 'dark-content' : 'light-content'}
          />
        )}
        {children}
      </StyleThemeContext>
    </SchemeContext>
  );
}
