import { queryClient } from '@plovista/core/services/queryClient';
import { AppStateProvider, createAppStateStore } from '@plovista/core/state/appState';
import { appStorageRestored } from '@plovista/core/state/appStorage';
import { createPageStateStore, type PageState, PageStateProvider } from '@plovista/core/state/pageState';
import type { ActionHandler, UnknownRecord } from '@plovista/core/types';
import { NavigationContext } from '@react-navigation/native';
import { notifyManager, QueryClientProvider } from '@tanstack/react-query';
import { render, renderHook } from '@testing-library/react-native';
import { type ComponentProps, type ComponentType, Fragment, type ReactElement, type ReactNode } from 'react';
import { dispatched, runActions } from './actions';

/** What the page is like that something is tried out on. */
export interface PageOptions {
  /** By which actions find it, such as those that change the bag. */
  pageId?: string;
  /** The data that the page shows. */
  blockData?: unknown;
  /** More of the page's state, such as its `filter`. */
  pageState?: UnknownRecord;
  /** Actions that do something, by name; all others are only noted in `dispatched`. */
  actions?: Record<string, ActionHandler>;
  /** Takes the place of members of the screen's navigation. */
  navigation?: object;
  /** What else is around the page. */
  wrapper?: ComponentType<{ children?: ReactNode }>;
}

queryClient.setDefaultOptions({ queries: { retry: false, gcTime: Number.POSITIVE_INFINITY } });
// By default a screen hears of an answer a moment after the test has gone on.
notifyManager.setScheduler(queueMicrotask);
// What the phone has stored would take the place of what a test stores before.
beforeAll(() => appStorageRestored);
afterEach(() => queryClient.clear());

function openPage(options: PageOptions) {
  const {
    pageId = 'test',
    blockData = {},
    pageState = {},
    actions = {},
    wrapper: Around = Fragment,
  } = options;
  runActions(actions);
  const store = createPageStateStore({ pageId })();
  store.getState().setBlockData(blockData);
  store.getState().setPageState(pageState);
  const navigation = {
    goBack: jest.fn(),
    setOptions: jest.fn(),
    addListener: jest.fn(() => () => {}),
    isFocused: () => true,
    getState: () => ({ type: 'stack' }),
    ...options.navigation,
  };
  const createAppState = createAppStateStore();
  const wrapper = ({ children }: { children?: ReactNode }) => (
    <QueryClientProvider client={queryClient}>
      <NavigationContext value={navigation as unknown as ComponentProps<typeof NavigationContext>['value']}>
        <AppStateProvider createStore={createAppState}>
          <PageStateProvider createStore={() => store}>
            <Around>{children}</Around>
          </PageStateProvider>
        </AppStateProvider>
      </NavigationContext>
    </QueryClientProvider>
  );
  /** The page's state as it is now, with the functions that change it. */
  const page = (): PageState => store.getState();
  return { wrapper, opened: { page, navigation, dispatched } };
}

/** Draws a component on a page of its own. */
export function renderOnPage(element: ReactElement, options: PageOptions = {}) {
  const { wrapper, opened } = openPage(options);
  return { ...render(element, { wrapper }), ...opened };
}

/** Runs a hook on a page of its own. */
export function renderHookOnPage<Result, Props>(
  hook: (props: Props) => Result,
  { initialProps, ...options }: PageOptions & { initialProps?: NoInfer<Props> } = {},
) {
  const { wrapper, opened } = openPage(options);
  return { ...renderHook(hook, { wrapper, initialProps }), ...opened };
}
