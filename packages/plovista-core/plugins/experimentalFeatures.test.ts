import { appSettings } from '../appSettings';
import type { PluginSettingsRecord } from '../types';
import { overrideExperimentalFeatures } from './experimentalFeatures';

const rule = (version: unknown, comparison: string, settings: object) => ({
  ios_app_version: version,
  ios_comparison_type: comparison,
  experimental_feature: [{ id: 'x', settings }],
});

const settingsOfX = (...extension_settings: unknown[]) => {
  const plugins: PluginSettingsRecord[] = [
    { id: 'x', settings: { a: 1, b: 1 } },
    { id: 'experimental-features', settings: { extension_settings } },
  ];
  return overrideExperimentalFeatures(plugins)[0]?.settings;
};

test.each([
  ['125', rule('120', 'gte', { a: 2 }), { a: 2, b: 1 }],
  ['119', rule('120', 'gte', { a: 2 }), { a: 1, b: 1 }],
  ['120', rule('120', 'other', { a: 2 }), { a: 2, b: 1 }],
  ['120', rule(120, 'lte', { a: 2 }), { a: 1, b: 1 }],
  ['120', null, { a: 1, b: 1 }],
])('version %s with %j gives %j', (version, given, expected) => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  appSettings.setOption('app_version_code', version);
  expect(settingsOfX(given)).toEqual(expected);
});

test('only the first rule that fits counts', () => {
  appSettings.setOption('app_version_code', '120');
  const rules = [rule('1', 'lte', { a: 3 }), rule('130', 'lte', { a: 4 }), rule('120', 'lte', { b: 5 })];
  expect(settingsOfX(...rules)).toEqual({ a: 4, b: 1 });
});
