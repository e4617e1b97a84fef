import { act, renderHook } from '@testing-library/react-native';
import { KitTheme } from '../../testing/KitTheme';
import { usePvThemeDispatch, usePvThemeState } from './PvThemeProvider';
import { styles } from './styles';

test('a message replaces one entry of the theme and leaves the tokens alone', () => {
  const { result } = renderHook(() => ({ theme: usePvThemeState(), dispatch: usePvThemeDispatch() }), {
    wrapper: KitTheme,
  });
  act(() => result.current.dispatch({ type: 'set_config', name: 'spacing', value: { base: 20 } }));
  expect(result.current.theme.spacing).toEqual({ base: 20 });
  expect(result.current.theme.fonts).toBe(styles.fonts);
  expect(styles.spacing.base).toBe(12);
});

test('the theme needs its provider', () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  expect(() => renderHook(usePvThemeState)).toThrow('usePvThemeState must be used within a PvThemeProvider');
});
