import { useEffect, useState } from 'react';
import type { RequestState } from '../state/request';
import type { DataSourceRecord } from '../types';
import { createAnswerOrder, type Follow } from './answerOrder';
import { runDataSource } from './runDataSource';
import { reportFailure } from './useDataSourceRuns';

export type MetaDataState = Record<string, RequestState>;

/** Runs a page's named data sources side by side, and again when the record of them is replaced. */
export function useMetaDataSource(records?: Record<string, DataSourceRecord>): [MetaDataState] {
  const [state, setState] = useState<MetaDataState>({});
  const [orders] = useState(() => new Map<string, Follow>());

  useEffect(() => {
    const set = (key: string, change: (current?: RequestState) => RequestState) =>
      setState((current) => ({ ...current, [key]: change(current[key]) }));

    for (const [key, dataSource] of Object.entries(records ?? {})) {
      const { source, attributes } = dataSource;
      if (!source) continue;
      const follow = orders.get(key) ?? createAnswerOrder();
      orders.set(key, follow);
      set(key, (current) => ({ ...current, loading: true, error: null }));
      follow(dataSource, runDataSource({ dataSource }, attributes), {
        onAnswer: ([data]) => set(key, () => ({ loading: false, data, response: { data } })),
        onFailure(error) {
          reportFailure(source, error);
          set(key, () => ({ loading: false, error }));
        },
      });
    }
  }, [records, orders]);

  return [state];
}
