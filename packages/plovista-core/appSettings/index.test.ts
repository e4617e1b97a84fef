/*
 * Pins down how each settings reader treats empty, odd and missing values, and keeps run-time
 * changes apart from what the build holds. The tests put records into one module-wide store with
 * setSettings and read them back through the public readers, and a reset before each test undoes
 * what the last one left. Names that nobody declared go through a loosely typed view of the same
 * object, while misspelt or mistyped calls are left for the compiler to catch.
 */
import { getExtensionAsBoolean } from '../plugins/extensionSettings';
import {
  appSettings,
  getAppSettingsBuildConfig,
  getExtensionBuildConfig,
  getThemeBuildConfig,
  setSettings,
} from '.';
import { readAmount } from './readers';

const { _appSettingsConfig: build } = appSettings;

/** The readers as downloaded code has them, which may name what nobody has declared. */
const readers = appSettings as unknown as Record<keyof typeof appSettings, (...given: unknown[]) => unknown>;

/** Compiled, and never run. */
export function mistakes(): void {
  // @ts-expect-error: a misspelt option
  appSettings.getOption('toolbar_colour');
  // @ts-expect-error: a default of the wrong kind
  appSettings.getOption('toolbar_color', 0);
  // @ts-expect-error: a misspelt setting of a plug-in
  appSettings.getExtensionOptionAsBoolean('app-settings', 'enable_onbording_screen');
  // @ts-expect-error: the configuration has a say in this one
  appSettings.getExtensionOptionAsBoolean('app-settings', 'hide_drawer_menu');
  // @ts-expect-error: and none in this one
  getExtensionAsBoolean('app-settings', 'app_force_login');
}

// Replacing, not merging, drops keys that an earlier test added. It also stores a shallow copy, so
// setOption writes to the copy and never to the build's own record.
beforeEach(() => setSettings(build, true));

test('an empty option gives the default, the text "0" and empty collections are values', () => {
  setSettings({ empty: '', zero: 0, nothing: Number.NaN, off: false, missing: null, text: '0', list: [] });
  for (const key of ['empty', 'zero', 'nothing', 'off', 'missing', 'absent']) {
    expect(readers.getOption(key, 'default')).toBe('default');
  }
  expect(readers.getOption('absent')).toBeUndefined();
  expect(readers.getOption('text', 'default')).toBe('0');
  expect(readers.getOption('list', 'default')).toEqual([]);
});

test.each([
  [true, true, true],
  ['true', true, true],
  [1, true, true],
  ['1', true, true],
  ['0', false, true],
  [false, false, true],
  ['yes', false, true],
  [undefined, false, true],
])('the flag %p reads as %p, or as %p where that is the default', (value, plain, withDefaultTrue) => {
  readers.setOption('flag', value);
  expect(readers.getOptionAsBoolean('flag')).toBe(plain);
  // Falling through to the default means that a default of true can't be switched off: for '0' the
  // reader works out false || true.
  expect(readers.getOptionAsBoolean('flag', true)).toBe(withDefaultTrue);
});

test('a plug-in setting that is there is returned whatever it holds', () => {
  const held = { empty: '', off: false, nothing: null };
  setSettings({ extensions: { sizes: held, broken: 'text', list: ['a'] } });
  for (const [key, value] of Object.entries(held)) {
    expect(readers.getExtensionOption('sizes', key, 'default')).toBe(value);
  }
  // Only own keys of records count as steps of a path. A text does have a length and the array an
  // element 0, yet neither holder is a record, so both give the default.
  for (const [id, key] of [
    ['sizes', 'absent'],
    ['absent', 'x'],
    ['broken', 'length'],
    ['list', '0'],
  ] as const) {
    expect(readers.getExtensionOption(id, key, 'default')).toBe('default');
  }
  setSettings({}, true);
  expect(readers.getExtensionOption('sizes', 'empty', 'default')).toBe('default');
});

// Unlike an option, a plug-in flag that is explicitly false wins over a default of true.
test.each([
  [true, true, true],
  ['true', true, true],
  [false, false, false],
  ['false', false, false],
  ['1', false, true],
  ['0', false, true],
  [1, false, true],
  [null, false, true],
])('the plug-in flag %p reads as %p, or as %p where the default is true', (flag, plain, withDefaultTrue) => {
  // The merge is shallow, so this record takes the place of all the build's extensions.
  setSettings({ extensions: { plugin: { flag } } });
  expect(readers.getExtensionOptionAsBoolean('plugin', 'flag')).toBe(plain);
  expect(readers.getExtensionOptionAsBoolean('plugin', 'flag', true)).toBe(withDefaultTrue);
});

// Commas go only when the groups fit: '1,00,000' becomes 100000, but in '1,2345' a fourth digit
// follows the last group, so parsing stops at the comma and gives 1.
test.each([
  ['1,00,000', 100_000],
  ['5,000.50', 5000.5],
  ['12,5', 12],
  ['1,2345', 1],
  [' 499 ', 499],
  ['', Number.NaN],
  [null, Number.NaN],
])('the amount %p reads as %p', (amount, expected) => {
  expect(readAmount(amount)).toBe(expected);
});

// Numbers are cut without passing through text, where 1e21 would read as 1 and 0.0000005, written
// 5e-7, as 5.
test.each([
  ['  12 days', 12],
  ['-7.9', -7],
  ['0x1F', 31],
  ['010', 10],
  [3.9, 3],
  [1e21, 1e21],
  [0.0000005, 0],
  ['days', Number.NaN],
  [undefined, 4],
])('the plug-in number %p reads as %p', (number, expected) => {
  // Leaving the key out is what brings in the default, which is converted too: '4 by default'
  // gives 4. A value such as 'days' is there, so it gives NaN instead.
  setSettings({ extensions: { plugin: number === undefined ? {} : { number } } });
  expect(readers.getExtensionOptionAsInt('plugin', 'number', '4 by default')).toBe(expected);
});

test('settings that change at run time leave those of the build as they were', () => {
  setSettings({ toolbar_color: '#000000' });
  appSettings.setOption('hide_cart', '1');
  expect(appSettings.getOption('toolbar_color')).toBe('#000000');
  expect(appSettings.getOption('appname')).toBe('Halvorn Company');
  expect(getAppSettingsBuildConfig('toolbar_color')).toBe('#FFFFFF');
  expect(build.hide_cart).toBe('0');

  setSettings({ toolbar_color: '#111111' }, true);
  expect(appSettings.getSettings()).toEqual({ toolbar_color: '#111111' });
  expect(getExtensionBuildConfig('app-settings', 'enable_custom_splash', true)).toBe(false);
  expect(getThemeBuildConfig('membership_amount')).toBe('₹990');
  // @ts-expect-error: no setting of the theme
  expect(getThemeBuildConfig('absent', 'default')).toBe('default');
});

test('a light toolbar asks for dark content in the status bar', () => {
  expect(build).toMatchObject({ status_bar_color: '#e5e5e5', is_status_bar_light: true });
});

test.each([
  ['ios', '1.7.1387'],
  ['android', '1.1387'],
])('the name of the version on %s', (OS, name) => {
  // A fresh module registry makes the configuration load again, after the platform has been
  // mocked.
  jest.isolateModules(() => {
    jest.doMock('react-native', () => ({ Platform: { OS } }));
    expect(require('./config').appSettingsConfig.app_version_name).toBe(name);
  });
  jest.dontMock('react-native');
});
