/*
 * Checks that a list which was covered by another screen is scrolled back to where it stood. Each
 * case starts at 3000 in a list of 8000, seen through 700, and then plays measurements and scrolls
 * as a browser would report them.
 */
import { keepPlace } from './listPlace.web';

type Place = ReturnType<typeof keepPlace>;
const [height, length] = [700, 8000];

/** What a browser tells of a list that another screen covers, and of its return. */
const cover = (list: Place) => list.measure(0, 0);
/**
 * The content is only as long as the view at first, so there is no room to scroll until `grow`.
 */
const returnTo = (offset: number) => (list: Place) => {
  list.measure(height, height);
  list.scroll(offset);
};
const grow = (to: number) => (list: Place) => list.measure(height, to);

// At a length of 2000 the furthest offset is 2000 - 700 = 1300, so the way back to 3000 takes two
// steps.
test.each<[string, steps: ((list: Place) => void)[], scrolledTo: number[]]>([
  ['stands where it stood', [cover, returnTo(0), grow(length)], [3000]],
  ['has come back a little way by itself', [cover, returnTo(850), grow(length)], [3000]],
  ['is covered twice', [cover, returnTo(0), grow(length), cover, returnTo(0), grow(length)], [3000, 3000]],
  [
    'gets its length back bit by bit',
    [cover, returnTo(0), grow(2000), grow(length), grow(9000)],
    [1300, 3000],
  ],
  [
    'has become shorter, and is moved by the shopper',
    [cover, returnTo(0), grow(2000), (list) => list.touch(), grow(length)],
    [1300],
  ],
  ['was never covered', [grow(9000)], []],
])('a list that %s', (_, steps, expected) => {
  const scrolledTo: number[] = [];
  const list = keepPlace((offset) => {
    scrolledTo.push(offset);
    list.scroll(offset);
  });
  list.measure(height, length);
  list.scroll(3000);
  for (const step of steps) step(list);
  expect(scrolledTo).toEqual(expected);
});
