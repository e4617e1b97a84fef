/*
 * Drives one mounted provider through three states of the plug-in store while the phone reports
 * dark, so each expectation also shows that a store change reaches components already drawn.
 */
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import type { UnknownRecord } from '@plovista/core/types';
import { act, render, screen } from '@testing-library/react-native';
import { Text, useColorScheme } from 'react-native';
import { useStyles } from './styleSheet';
import { ThemeProvider, useTheme } from './ThemeProvider';

function Shown() {
  const { theme: scheme } = useTheme();
  return (
    <Text>
      {scheme} {useStyles().theme.colors.background}
    </Text>
  );
}

/**
 * `act` lets the redraw finish before the next expectation; without settings the plug-in is
 * absent.
 */
const configure = (settings?: UnknownRecord) =>
  act(() =>
    appPluginStoreApi()
      .getState()
      .setPlugins(settings ? { 'app-branding': { id: 'app-branding', settings } } : {}),
  );

test("only a shop that allows it follows the phone's dark scheme", () => {
  jest.mocked(useColorScheme).mockReturnValue('dark');
  render(
    <ThemeProvider>
      <Shown />
    </ThemeProvider>,
  );
  expect(screen.getByText('light #ffffff')).toBeVisible();

  // Dark colours alone change nothing: the scheme stays light, which reads only `color_` settings.
  configure({ darkColors: { background: '#000000' } });
  expect(screen.getByText('light #ffffff')).toBeVisible();

  configure({ darkColors: { background: '#000000' }, isSystemThemeSwitchEnabled: true });
  expect(screen.getByText('dark #000000')).toBeVisible();
});
