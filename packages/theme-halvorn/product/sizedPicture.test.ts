/*
 * Holds how a size is written into a picture's address, and which endings count as a size already
 * there.
 */
import { imageResize, sizedPicture } from './sizedPicture';

test.each([
  ['shirt.png?v=17', { width: '', height: '460' }, 'shirt_x460.png?v=17'],
  ['https://shop.example/shirt.jpg?v=1.7', undefined, 'https://shop.example/shirt_100x100.jpg?v=1.7'],
  ['', undefined, undefined],
])('asks for %s in a size', (url, size, resized) => {
  expect(imageResize(url, size)).toBe(resized);
});

// Only the first size is taken out, so "_x460_200x" keeps "_200x"; "_2xl" stays, as a letter
// follows its "2x".
test.each([
  ['shirt_400x600.png', 'shirt_90x.png'],
  ['shirt_x460_200x.png', 'shirt_200x_90x.png'],
  ['polo_xl.jpg', 'polo_xl_90x.jpg'],
  ['polo_2xl.jpg', 'polo_2xl_90x.jpg'],
  ['polo_200x300w.jpg', 'polo_200x300w_90x.jpg'],
])('gives %s the size in place of the one that it names', (url, sized) => {
  expect(sizedPicture(url, { width: 90, height: '' })).toBe(sized);
});
