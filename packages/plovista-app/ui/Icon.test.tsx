/*
 * Draws each glyph from left to right, then again from right to left, and compares the names
 * handed to the icon font. Arrows and chevrons swap sides, keeping any "up-" part; other names
 * stay, even one that ends in "left".
 */
import Feather from '@expo/vector-icons/Feather';
import { textDirection } from '@plovista/platform/textDirection';
import { render, screen } from '@testing-library/react-native';
import { I18nManager } from 'react-native';
import { Icon } from './Icon';

// Also puts back `isRTL`, so each case starts from left to right.
afterEach(() => jest.restoreAllMocks());

test.each([
  ['chevron-right', 'chevron-left'],
  ['arrow-left', 'arrow-right'],
  ['arrow-up-right', 'arrow-up-left'],
  ['check', 'check'],
  ['corner-down-left', 'corner-down-left'],
])('%s is drawn as %s where the text runs from right to left', (name, turned) => {
  const glyph = () => screen.UNSAFE_getByType(Feather).props.name;
  render(<Icon name={name} />);
  expect(glyph()).toBe(name);
  jest.replaceProperty(I18nManager, 'isRTL', true);
  expect(textDirection.isRightToLeft()).toBe(true);
  screen.rerender(<Icon name={name} size={12} />);
  expect(glyph()).toBe(turned);
});
