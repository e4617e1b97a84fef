/*
 * Checks how picture names are written and read, and what size of image comes out of them. Wishes
 * go through pictureFile into a name, readName turns such a name back into fields, and picture
 * draws it under a query. The sizes are taken by sharp from the finished bytes, so a wrong
 * encoding or a missed crop fails here even when the name was read well.
 */
import sharp from 'sharp';
import { picture, pictureFile } from '.';
import { readName } from './names';

async function sizeOf(file: string, query = '') {
  // An unknown name makes picture return undefined; the empty object lets the destructuring pass
  // without throwing.
  const { body } = (await picture(file, new URLSearchParams(query))) ?? {};
  const { format, width, height } = await sharp(body as Buffer).metadata();
  return [format, width, height];
}

test('a page’s wishes stand in the name of the file, which is read back', () => {
  const { file, meta } = pictureFile('shirt', { weave: 'linen', tone: 'sage', ground: 'mist', width: 600 });
  expect(file).toBe('shirt-linen-sage-on-mist-600x1000.webp');
  expect(meta).toEqual({ width: 600, height: 1000 });
  // The name calls the colour a tone when it is written and a dye when it is read.
  expect(readName('shirt-linen-sage-on-mist-600x1000')).toMatchObject({
    ...{ subject: 'shirt', weave: 'linen', dye: 'sage', ground: 'mist' },
    ...{ width: 600, height: 1000 },
  });
});

// The second name holds "-on-", which elsewhere sets off the ground, yet its subject must remain
// tools. The last is a key that every plain object inherits, so a lookup that accepts inherited
// keys would find a function where cloth in herringbone is due.
test.each([
  ['oxford-shirt-240x240', 'shirt', 'oxford'],
  ['chalk-on-cloth-1080x600', 'tools', 'plain'],
  ['mill-northbeck-logo-480x160', 'lettering', 'plain'],
  ['logo-white-600x200', 'logo', 'plain'],
  ['constructor', 'cloth', 'herringbone'],
])('%s shows: %s', (name, subject, weave) => {
  expect(readName(name)).toMatchObject({ subject, weave });
});

test('a smaller picture is drawn on request, and nothing of the request’s own text gets into it', async () => {
  // The suffix gives a width alone, and the height follows from the proportions: 160 × 1000 / 800
  // = 200. The bytes are webp although the name ends in jpg.
  expect(await sizeOf('shirt-800x1000_160x.jpg')).toEqual(['webp', 160, 200]);
  expect(await sizeOf('shirt-800x1000.jpg', 'width=100&height=100&crop=center')).toEqual(['webp', 100, 100]);
  // There is no await here, so picture has to refuse at once; a promise of undefined would fail.
  expect(picture('"><script>-title.svg', new URLSearchParams())).toBeUndefined();
  // A width that is no number counts as no width at all.
  expect(await sizeOf('shirt.jpg', 'width="><script>')).toEqual(await sizeOf('shirt.jpg'));
});
