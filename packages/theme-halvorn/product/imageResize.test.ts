/*
 * Checks that a size mark goes before the extension with the query kept, and comes out again.
 */
import { imageResize, removeSizeMark } from './imageResize';

test.each([
  ['shirt.png?v=17', { width: '', height: '460' }, 'shirt_x460.png?v=17'],
  ['https://shop.example/shirt.jpg?v=1.7', undefined, 'https://shop.example/shirt_100x100.jpg?v=1.7'],
  ['', undefined, undefined],
])('asks for %s in a size', (url, size, resized) => {
  expect(imageResize(url, size)).toBe(resized);
});

// Just the first of two marks goes: _x460_200x becomes _200x. Letters as in _xl or _300w make no
// mark.
test.each([
  ['shirt_400x600.png', 'shirt.png'],
  ['shirt_x460_200x.png', 'shirt_200x.png'],
  ['polo_xl.jpg', 'polo_xl.jpg'],
  ['polo_2xl.jpg', 'polo_2xl.jpg'],
  ['polo_200x300w.jpg', 'polo_200x300w.jpg'],
])('takes the size out of %s', (url, clean) => {
  expect(removeSizeMark(url)).toBe(clean);
});
