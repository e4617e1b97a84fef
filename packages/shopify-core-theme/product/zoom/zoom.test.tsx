/*
 * Checks how page parameters are read, that the zoom page opens on the right picture and closes,
 * and the arithmetic of zooming. The page is drawn through `renderBlock`, which also gives the
 * actions it dispatched; the rest calls plain functions.
 */
import { renderBlock } from '@plovista/app/testing/page';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { readPictures } from './readPictures';
import { ZoomableImage } from './ZoomableImage';
import { settle, zoomAt } from './zoomRules';

const images = ['a', 'b', 'c'].map((uri) => ({ uri, thumbnail: `${uri}-small` }));

test.each<[string, object | undefined, urls: string[], first: number]>([
  ['pictures', { images, index: 2 }, ['a', 'b', 'c'], 2],
  ['addresses', { imageList: ['a', undefined, 'b'], index: 0 }, ['a', 'b'], 0],
  ['a list that a template has made a record of', { images: { ...images } }, ['a', 'b', 'c'], 0],
  ['a place beyond the end', { images, index: 9 }, ['a', 'b', 'c'], 2],
  ['nothing', undefined, [], 0],
])('reads %s', (_, params, urls, first) => {
  // Spreading turns the undefined of the last case into an empty record.
  const { pictures, firstIndex } = readPictures({ ...params });
  expect([pictures.map(({ url }) => url), firstIndex]).toEqual([urls, first]);
});

test('opens on the picture that was pressed, and closes', async () => {
  const currentAction = { action: 'OPEN_INAPP_PAGE', params: { images, index: 1 } };
  const { dispatched } = renderBlock(ZoomableImage, { currentAction });
  // The index counts from 0 and the button's name from 1, so index 1 is "2 / 3".
  expect(screen.getByRole('button', { name: '2 / 3' }).props.accessibilityState).toMatchObject({
    selected: true,
  });
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Close' })));
  expect(dispatched).toEqual([{ action: 'GO_BACK' }]);
});

const size = { width: 100, height: 200 };

test('what is under the fingers stays there, and the picture never leaves its edge inside the screen', () => {
  // The corner is 50 left of the middle and 100 above it. Doubling gives x = -50 + 50 * 2 = 50.
  const corner = zoomAt({ scale: 1, x: 0, y: 0 }, 2, { x: 0, y: 0 }, size);
  expect(corner).toEqual({ scale: 2, x: 50, y: 100 });
  // The factor is 4 / 2 = 2, taken from the placement before: x = -50 + 100 * 2 = 150.
  expect(zoomAt(corner, 4, { x: 0, y: 0 }, size)).toEqual({ scale: 4, x: 150, y: 300 });
  // At scale 2 there is room for half the size each way: 50 across and 100 down.
  expect(settle({ scale: 2, x: 80, y: -300 }, size)).toEqual({ scale: 2, x: 50, y: -100 });
  expect(settle({ scale: 0.5, x: 80, y: 9 }, size)).toEqual({ scale: 1, x: 0, y: 0 });
});
