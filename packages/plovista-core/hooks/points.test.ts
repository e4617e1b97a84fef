import type { HandleAction } from '../types';
import { addFilter, applyFilters } from './bus';
import { emitEvent } from './events';

declare module './points' {
  interface Filters {
    'test-count': (count: number, about: { unit: string }) => number;
  }
  interface Events {
    'test-counted': (count: number) => void;
  }
  interface Actions {
    TEST_COUNT: { params: { unit: string } };
  }
}

/** Compiled, and never run. */
export function mistakes(handleAction: HandleAction): void {
  // @ts-expect-error: a misspelt name
  applyFilters('test-cuont', 1, { unit: 'm' });
  // @ts-expect-error: a value of the wrong kind
  applyFilters('test-count', 'one', { unit: 'm' });
  // @ts-expect-error: a callback that gives back another kind of value
  addFilter('test-count', 'test', (count) => String(count));
  // @ts-expect-error: an event that tells the wrong thing
  emitEvent('test-counted', 'one');
  // @ts-expect-error: a misspelt action
  void handleAction({ action: 'TEST_CUONT', params: { unit: 'm' } });
  // @ts-expect-error: an action that lacks what it takes
  void handleAction({ action: 'TEST_COUNT' });
}

test('what is declared compiles, and comes through', async () => {
  addFilter('test-count', 'test', (count, { unit }) => (unit === 'km' ? count * 1000 : count));
  expect(applyFilters('test-count', 2, { unit: 'km' })).toBe(2000);

  const handleAction: HandleAction = async (action) => action.params;
  const fromPage: string = 'ANY_NAME';
  expect(await handleAction({ action: 'TEST_COUNT', params: { unit: 'm' } })).toEqual({ unit: 'm' });
  expect(await handleAction({ action: fromPage })).toBeUndefined();
});
