import { dataSourceConfig, dataStore } from '@plovista/core/registries/dataSources';
import { createPageStateStore, type PageState, PageStateProvider } from '@plovista/core/state/pageState';
import type { UnknownRecord } from '@plovista/core/types';
import { notifyManager, QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';

export interface Call {
  method: string;
  params: UnknownRecord;
  filterParams?: unknown;
  page?: number;
}

type Answer = (call: Call) => unknown;

/** Takes the place of the data source "shopify" in a test file, and gives the list of what is asked of it. */
export function fakeShop(answers: Record<string, Answer>): Call[] {
  const calls: Call[] = [];
  class FakeShop {}
  for (const [method, answer] of Object.entries(answers)) {
    Object.defineProperty(FakeShop.prototype, method, {
      async value(params: UnknownRecord, { filterParams, page }: UnknownRecord) {
        const call = { method, params, filterParams, page: page as number | undefined };
        calls.push(call);
        return answer(call);
      },
    });
  }
  dataStore.registerDataSourceClass('shopify', FakeShop);
  dataSourceConfig.registerDataSource('shopify', { source: 'shopify' });
  // By default a screen hears of an answer a moment after the test has gone on.
  notifyManager.setScheduler(queueMicrotask);
  return calls;
}

/** Runs a hook on a page of its own, whose state begins with the given values. */
export function renderOnPage<Result, Props>(
  hook: (props: Props) => Result,
  values: UnknownRecord = {},
  initialProps?: NoInfer<Props>,
) {
  const pageState = createPageStateStore({ pageId: 'test' })();
  pageState.getState().setPageState(values);
  const client = new QueryClient({
    defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY, retry: false } },
  });
  const wrapper = ({ children }: { children?: ReactNode }) => (
    <QueryClientProvider client={client}>
      <PageStateProvider createStore={() => pageState}>{children}</PageStateProvider>
    </QueryClientProvider>
  );
  const page = (): PageState => pageState.getState();
  return { ...renderHook(hook, { wrapper, initialProps }), page };
}
