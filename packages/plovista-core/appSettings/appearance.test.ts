/*
 * Pins the darkened status bar colour and the dark or light verdict for sample toolbar colours.
 */
import { darkOrLight, statusBarColor } from './appearance';

// "#FFF" shows short input: "FF" gives 229 (e5), the lone "F" is 15 and gives 13 (0d), and the
// missing blue counts as 255.
test.each([
  ['#FFFFFF', '#e5e5e5'],
  ['#1B1B1B', '#181818'],
  ['#000000', '#000000'],
  ['#d5d9e4', '#bfc3cd'],
  ['#3a3a3a', '#343434'],
  ['#0A0A0A', '#090909'],
  ['#FFFFFF80', '#e5e5e5'],
  ['#FFF', '#e50dff'],
  ['white', '#ffffff'],
])('the status bar over %s is %s', (toolbar, statusBar) => {
  expect(statusBarColor(toolbar)).toBe(statusBar);
});

// Full yellow weighs about 226 and full blue about 29, against a limit of 127.5.
test.each([
  ['#FFFFFF', 'light'],
  ['#d5d9e4', 'light'],
  ['#FFFF00', 'light'],
  ['#0000FF', 'dark'],
  ['#3a3a3a', 'dark'],
  ['#000000', 'dark'],
])('%s is %s', (color, shade) => {
  expect(darkOrLight(color)).toBe(shade);
});
