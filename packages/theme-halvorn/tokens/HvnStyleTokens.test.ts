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
  ['a phone', 390, 844, 16, 15],
  ['a window at the limit', 400, 640, 16, 15],
  ['a tablet', 800, 1200, 22.4, 21],
  ['a phone on its side', 844, 390, 22.4, 21],
])('texts and icons in %s', (_, width, height, text, icon) => {
  const { font, svgSize, spacing, getFontSize } = tokensIn(width, height);
  expect([font.size.md, getFontSize(16)]).toEqual([text, text]);
  expect(svgSize.size.semi).toBe(icon);
  expect(spacing.md).toBe(16);
});
