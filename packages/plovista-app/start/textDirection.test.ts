/*
 * Checks that the language part alone decides, whatever its case, separator or region.
 */
import { isRightToLeft } from './textDirection';

test.each([
  ['ar', true],
  ['AR-sa', true],
  ['he_IL', true],
  ['es-AR', false],
  ['zh-Hans', false],
  ['sha', false],
  ['en', false],
])('%s', (code, expected) => expect(isRightToLeft(code)).toBe(expected));
