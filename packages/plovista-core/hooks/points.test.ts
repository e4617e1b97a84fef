import { dispatchTo } from '../testing/dispatchTo';
import type { ActionTable, HandleAction, Sent } from '../types';
import { addAction, addFilter, addFilterByName, applyFilters, applyFiltersByName, doAction } from './bus';
import { emitEvent } from './events';
import { readList, readRecord, readText } from './sent';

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
  interface ActionResults {
    TEST_COUNT: { status: 'success' | 'fail' };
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
  // @ts-expect-error: a parameter of the wrong kind
  void handleAction({ action: 'TEST_COUNT', params: { unit: new Date() } });
  void handleAction({ action: 'TEST_COUNT', params: { unit: 'm' } }).then(
    // @ts-expect-error: a word that the action never answers
    (result) => result?.status === 'error',
  );
}

/** Neither are these. */
export const mistakenHandlers: ActionTable[] = [
  // @ts-expect-error: an action that nobody has declared
  { TEST_CUONT: () => undefined },
  // @ts-expect-error: a parameter that is not declared
  { TEST_COUNT: ({ params }) => void params?.length },
  // @ts-expect-error: a parameter that nobody has looked at
  { TEST_COUNT: ({ params }) => void params?.unit?.trim() },
  // @ts-expect-error: a text that is read as a record
  { TEST_COUNT: ({ params }) => void readRecord(params?.unit)?.toFixed() },
  // @ts-expect-error: an answer with another word
  { TEST_COUNT: () => ({ status: 'error' }) },
];

test.each(['price of a tie', 'cart:changed', '1st', '__proto__', 'größe', 'block/price'])(
  'a hook and a namespace may be called "%s"',
  (name) => {
    const heard = jest.fn();
    addFilterByName(name, name, (count: number) => count + 1);
    addFilterByName(name, `${name}, too`, (count: number) => count * 10);
    addAction(name, name, heard);
    doAction(name, 'all');
    expect(applyFiltersByName(name, 1)).toBe(20);
    expect(heard).toHaveBeenCalledWith('all');
    expect(applyFiltersByName(`${name}, too`, 1)).toBe(1);
  },
);

test('what is declared compiles, and comes through', async () => {
  addFilter('test-count', 'test', (count, { unit }) => (unit === 'km' ? count * 1000 : count));
  expect(applyFilters('test-count', 2, { unit: 'km' })).toBe(2000);

  const handleAction = dispatchTo(({ params }) => params);
  const fromPage: string = 'ANY_NAME';
  expect(await handleAction({ action: 'TEST_COUNT', params: { unit: 'm' } })).toEqual({ unit: 'm' });
  expect(await handleAction({ action: fromPage })).toBeUndefined();
});

test.each<[unknown, text: unknown, record: unknown, list: unknown]>([
  ['linen', 'linen', undefined, undefined],
  [7, '7', undefined, undefined],
  [{ 0: 'a', 1: 'b' }, undefined, { 0: 'a', 1: 'b' }, ['a', 'b']],
  [['a', 'b'], undefined, undefined, ['a', 'b']],
  [null, undefined, undefined, undefined],
])('of %j, a handler gets what can be read as the kind that it wants', (value, text, record, list) => {
  const sent = value as Sent<never>;
  expect([readText(sent), readRecord(sent), readList(sent)]).toEqual([text, record, list]);
});
