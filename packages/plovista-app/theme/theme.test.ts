/*
 * Checks the parts of the theme that need no rendering: branding laid over a scheme, the cache of
 * computed sheets, hex colours and the choice by breakpoint.
 */
import { valueForWidth } from './breakpoints';
import { hexToRGBA } from './colors';
import { createStyleSheet } from './styleSheet';
import { brandedTheme, themes } from './theme';

/**
 * Each entry meets another rule: an empty text is dropped, `button_text` is outside the group
 * "color", and `color_primary_button` counts up to its second part, so it sets `primary`. The font
 * record is no text and stays out of the colours.
 */
const branding = {
  color_background: '#F0EBE1',
  color_primary_button: '#123456',
  color_text: '',
  button_text: '#999999',
  color_fontFamily: { bold: 'Jost-Bold' },
  darkColors: { background: '#000000' },
};

test("the shop's colours lie over those of the light scheme", () => {
  const { colors, fontFamily } = brandedTheme('light', branding);
  expect(colors).toEqual({ ...themes.light.colors, background: '#F0EBE1', primary: '#123456' });
  expect(fontFamily).toEqual({ ...themes.light.fontFamily, bold: 'Jost-Bold' });
});

test('the dark scheme has overrides of its own', () => {
  expect(brandedTheme('dark', branding).colors).toEqual({ ...themes.dark.colors, background: '#000000' });
  expect(brandedTheme('dark', { color_background: '#F0EBE1' }).colors).toEqual(themes.dark.colors);
});

test('a sheet is computed once for each theme', () => {
  const build = jest.fn(({ colors }) => ({ page: { backgroundColor: colors.background } }));
  const sheet = createStyleSheet(build);
  // `toBe` compares identity, so a rebuilt but equal sheet would fail here.
  expect(sheet(themes.light)).toBe(sheet(themes.light));
  expect(sheet(themes.dark)).toEqual({ page: { backgroundColor: '#333333' } });
  expect(build).toHaveBeenCalledTimes(2);
});

test.each([
  ['#FF8000', 0.5, 'rgba(255, 128, 0, 0.5)'],
  ['30A479', 1, 'rgba(48, 164, 121, 1)'],
  ['#fff', 0.2, 'rgba(255, 255, 255, 0.2)'],
])('hexToRGBA reads %s', (hex, alpha, expected) => {
  expect(hexToRGBA(hex, alpha)).toBe(expected);
});

// 1199 reaches `lg`, which has no value here, so that of `md` holds; 1200 itself already counts as
// `xl`.
test.each([
  [390, 2],
  [768, 3],
  [1199, 3],
  [1200, 5],
])('a window %i wide takes the value of the breakpoint it reaches', (width, columns) => {
  expect(valueForWidth(width, { xs: 2, md: 3, xl: 5 })).toBe(columns);
});
