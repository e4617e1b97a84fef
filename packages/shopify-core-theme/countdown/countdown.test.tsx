/*
 * Mounts the banner under a clock that moves only when a test moves it, and reads from the screen
 * what is left. The table tries the forms a date can take, and the last test lets the time run out
 * and then sets a new date.
 */
import { renderBlock } from '@plovista/app/testing/page';
import { act, screen } from '@testing-library/react-native';
import { CountdownBanner } from './CountdownBanner';

const now = new Date('2026-03-01T00:00:00Z').getTime();
const hour = 3_600_000;

beforeEach(() => void jest.useFakeTimers({ now }));
afterEach(() => void jest.useRealTimers());

test.each([
  ['2026-03-03T01:00:00Z', ['DAYS', 'HOURS', 'MINUTES', 'SECONDS']],
  [now + hour, ['HOURS', 'MINUTES', 'SECONDS']],
  [String(now + hour), ['HOURS', 'MINUTES', 'SECONDS']],
  [now - hour, []],
  ['when we feel like it', []],
  [undefined, []],
])('a countdown to %p counts %j', (date, units) => {
  renderBlock(CountdownBanner, { attributes: { date, title: 'The sale ends in' } });
  // Finds the unit names by their capitals and final S. One hour ahead, DAYS is left out, but
  // MINUTES stays although it is 0.
  expect(screen.queryAllByText(/^[A-Z]+S$/).map(({ props }) => props.children)).toEqual(units);
  expect(screen.queryAllByText('The sale ends in')).toHaveLength(units.length ? 1 : 0);
});

test('it leaves nothing behind, until there is another date', () => {
  const block = (date: number) => [
    { name: 'test/block', clientId: 'block', attributes: { date, title: 'The sale ends in' } },
  ];
  const { show } = renderBlock(CountdownBanner, { attributes: block(now + 2000)[0]?.attributes });
  act(() => jest.advanceTimersByTime(2000));
  expect(screen.queryByText(/sale|Expired/)).toBeNull();
  // The clientId is the same, so only the new date can bring the banner back.
  show({ blocks: block(now + hour) });
  expect(screen.getByText('The sale ends in')).toBeTruthy();
});
