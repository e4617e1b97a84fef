import { readDate } from './readDate';

const evening = new Date(2026, 11, 31, 18);
const day = new Date(2026, 11, 31);

test.each([
  ['2026-12-31 18:00', evening],
  ['2026-12-31T18:00:00.000', evening],
  ['Dec 31, 2026 6:00 PM', evening],
  ['31 December 2026, 18:00', evening],
  [String(evening), evening],
  [evening.toUTCString(), evening],
  [evening.toISOString(), evening],
  [evening.getTime(), evening],
  [evening, evening],
  ['2026-12-31 18:00:00 +0530', new Date('2026-12-31T12:30:00Z')],
  ['2026-12-31T18:00:00.25-05:00', new Date('2026-12-31T23:00:00.250Z')],
  ['2026-12-31', day],
  ['20261231', day],
  ['Thu, Dec 31st 2026', day],
  ['31-Dec-2026', day],
  ['12/31/2026', day],
  ['31/12/2026', day],
  ['31-12-2026', day],
  ['12-31-2026', day],
  ['05/12/2026', new Date(2026, 4, 12)],
  ['05-12-2026', new Date(2026, 11, 5)],
])('reads %p', (value, expected) => {
  expect(readDate(value)).toEqual(expected);
});

test.each([
  '',
  'soon',
  '2026-02-30',
  '2026-13-01',
  '31 Foo 2026',
  '2026-12-31 25:00',
  '18:00',
  Number.NaN,
  null,
  undefined,
  {},
])('gives nothing for %p', (value) => {
  expect(readDate(value)).toBeUndefined();
});
