import { dataSourceConfig, dataStore } from '@plovista/core/registries/dataSources';
import type { UnknownRecord } from '@plovista/core/types';

export interface Call {
  method: string;
  params: UnknownRecord;
  filterParams?: unknown;
  page?: number;
}

type Answer = (call: Call) => unknown;

/** Answers methods of the data source "shopify" in a test file, in its place, and gives the list of what is asked. */
export function answerMethods(answers: Record<string, Answer>): Call[] {
  const calls: Call[] = [];
  class TestShop {}
  for (const [method, answer] of Object.entries(answers)) {
    Object.defineProperty(TestShop.prototype, method, {
      async value(params: UnknownRecord, { filterParams, page }: UnknownRecord) {
        const call = { method, params, filterParams, page: page as number | undefined };
        calls.push(call);
        return answer(call);
      },
    });
  }
  dataStore.registerDataSourceClass('shopify', TestShop);
  dataSourceConfig.registerDataSource('shopify', { source: 'shopify' });
  return calls;
}
