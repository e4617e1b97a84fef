import type { StateMessage } from '../types';
import { createAppStateStore } from './appState';
import { appStorageApi } from './appStorage';
import { createCoreDispatch } from './coreDispatch';
import { createPageStateStore } from './pageState';

const stores = {
  appStorage: appStorageApi(),
  appState: createAppStateStore()(),
  pageState: createPageStateStore({ pageId: 'p' })(),
};

test.each<[keyof typeof stores, StateMessage[], object]>([
  ['appStorage', [{ type: 'SET_APP_VAR_LOCAL', name: 'country', value: 'IN' }], { country: 'IN' }],
  // @ts-expect-error: only a page may store a key that nobody has declared
  ['appStorage', [{ type: 'SET_APP_VAR_LOCAL', name: 'a', value: 1 }], { a: 1 }],
  [
    'appStorage',
    [{ type: 'SET_APP_STORAGE_STATE', value: { saved_items_count: 2 } }],
    { saved_items_count: 2 },
  ],
  ['appStorage', [{ type: 'SWITCH_LANGUAGE', language: 'ar' }], { language: 'ar' }],
  [
    'appStorage',
    [{ type: 'ONBOARDING_SKIP' }, { type: 'ONBOARDING_COMPLETE' }],
    { onboardingComplete: true, oboardingSkipped: false },
  ],
  ['appStorage', [{ type: 'SET_STATE_FN', fn: (draft) => Object.assign(draft, { d: 4 }) }], { d: 4 }],
  ['pageState', [{ type: 'SET_VALUE', name: 'a', value: 1 }], { a: 1 }],
  [
    'pageState',
    [
      { type: 'SET_PAGE_VAR', parent: 'form', name: 'first', value: 'A' },
      { type: 'set_value', parent: 'form', name: 'last', value: 'B' },
    ],
    { form: { first: 'A', last: 'B' } },
  ],
  [
    'pageState',
    [{ type: 'SET_BLOCK_DATA', blockData: [1] }],
    { blockData: [1], blockDataSourceLoading: true },
  ],
  [
    'pageState',
    [
      { type: 'PUSH_TO_PAGE_STATE', name: 'list', value: 1 },
      { type: 'PUSH_TO_PAGE_STATE', name: 'list', value: 2 },
    ],
    { list: [1, 2] },
  ],
  ['pageState', [{ type: 'SET_META_DATA' }], { metaData: null }],
  [
    'pageState',
    [
      { type: 'set_all_filter', filter: { size: ['M'] } },
      { type: 'set_filter', variationKey: 'color', variationValue: ['blue'] },
    ],
    { filter: { size: ['M'], color: ['blue'] } },
  ],
  ['appState', [{ type: 'SET_APP_STATE', name: 'x', value: 1 }], { x: 1 }],
  ['appState', [{ type: 'PUSH_TO_APP_STATE', name: 'y', value: 'a' }], { y: ['a'] }],
])('%s after %j', (store, messages, expected) => {
  const dispatch = createCoreDispatch(stores);
  for (const message of messages) dispatch(message);
  expect(stores[store].getState()).toMatchObject(expected);
});

test('a page message sent outside a page fails, and nothing changes', () => {
  const dispatch = createCoreDispatch({ ...stores, pageState: null });
  expect(() => dispatch({ type: 'SET_PAGE_VAR', name: 'lost', value: 1 })).toThrow('outside a page');
  expect(stores.pageState.getState()).not.toHaveProperty('lost');
});
