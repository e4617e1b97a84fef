/*
 * Folds lists of messages through the reducer, from the initial state, and checks the items and
 * the paging flags that result. No list is rendered and no source is asked.
 */
import { initialListState, type ListMessage, type ListState, reducer } from './reducer';

const loaded = (
  data: unknown,
  more: Partial<Extract<ListMessage, { type: 'DATA_LOADED' }>> = {},
): ListMessage => ({
  type: 'DATA_LOADED',
  payload: { data },
  ...more,
});
const after = (messages: ListMessage[], state: ListState = initialListState) =>
  messages.reduce(reducer, state);

// Each row gives the messages, the items they leave and whether more may follow. Where page 2
// comes once more, its items start at place 2, so 5 takes the place of 3 and 4.
it.each<[string, ListMessage[], unknown, boolean]>([
  ['appends a list', [loaded([1]), loaded([2, 3])], [1, 2, 3], true],
  ['replaces when the source says so', [loaded([1]), loaded([2], { responseType: 'replace' })], [2], true],
  ['replaces without pages', [loaded([1]), loaded([2], { hasPages: false })], [2], true],
  ['takes a single record as it is', [loaded([1]), loaded({ a: 1 })], { a: 1 }, false],
  ['leaves the holes of a list out', [loaded([null, 1, undefined]), loaded([0, null])], [1, 0], true],
  ['has an end after an empty page', [loaded([1]), loaded([])], [1], false],
  [
    'replaces the items of a page that comes once more',
    [
      loaded([1, 2], { page: 1 }),
      loaded([3, 4], { page: 2 }),
      loaded([5], { page: 2 }),
      loaded([6], { page: 3 }),
    ],
    [1, 2, 5, 6],
    true,
  ],
  [
    'starts anew with other filters',
    [loaded([1]), { type: 'APPLY_FILTERS', payload: { data: {} } }],
    [],
    true,
  ],
])('%s', (_, messages, items, hasMorePage) => {
  expect(after(messages)).toMatchObject({ items, hasMorePage });
});

// The repeated answer belongs to page 1 while the list already stands at 2, so it replaces the
// item but does not end the wait.
it('goes on waiting for the next page when a repeated load of the last one ends', () => {
  const state = after([loaded([1], { page: 1 }), { type: 'LOAD_NEXT_PAGE' }, loaded([2], { page: 1 })]);
  expect(state).toMatchObject({ page: 2, items: [2], tailLoading: true });
});
