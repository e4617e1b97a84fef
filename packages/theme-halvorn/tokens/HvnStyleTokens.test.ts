function tokensIn(width: number, height: number) {
  let tokens: typeof import('./HvnStyleTokens') | undefined;
  jest.isolateModules(() => {
    jest.doMock('react-native', () => ({ Dimensions: { get: () => ({ width, height }) } }));
    tokens = require('./HvnStyleTokens');
  });
  if (!tokens) throw new Error('The tokens did not load.');
  return tokens.HvnStyleTokens;
}

test.each([
  ['a phone', 390, 844, 14, 15],
  ['a window at the limit', 400, 640, 14, 15],
  ['a tablet', 800, 1200, 19.6, 21],
  ['a phone on its side', 844, 390, 19.6, 21],
])('texts and icons in %s', (_, width, height, text, icon) => {
  const { font, svgSize, spacing, getFontSize } = tokensIn(width, height);
  expect([font.size.base, getFontSize(14)]).toEqual([text, text]);
  expect(svgSize.size.semi).toBe(icon);
  expect(spacing.md).toBe(16);
});
