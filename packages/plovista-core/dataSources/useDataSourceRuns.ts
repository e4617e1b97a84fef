import { isLate } from '@plovista/platform/http';
import { useContext, useEffect, useReducer, useRef, useState } from 'react';
import { log, logError } from '../log/developerLog';
import { onSecondChance } from '../services/secondChance';
import { storedData } from '../state/storedData';
import { parse } from '../template/parse';
import { useStateVars } from '../template/useStateVars';
import type { DataSourceRecord, UnknownRecord } from '../types';
import { createAnswerOrder } from './answerOrder';
import { canRun } from './canRun';
import { ParamsError } from './paramsRules';
import { RefreshesContext } from './RefreshesContext';
import { runDataSource } from './runDataSource';
import { sameData } from './values';

/** What a block or page asks of its data source. Other members are allowed and play no part. */
export interface DataSourceUse {
  dataSource?: DataSourceRecord;
  /** More names for the templates in the data source's attributes. */
  stateVars?: UnknownRecord;
  filterParams?: unknown;
  /** A change of the page alone starts no run; refetch does. */
  page?: number;
  [key: string]: unknown;
}

export interface RunHandlers {
  onStart(): void;
  onAnswer(result: unknown, rawResult: unknown, page?: number): void;
  onFailure(error: unknown): void;
}

export type DataSourceRuns = [refetch: () => void, attributes: UnknownRecord];

/** Parameters that don't fit are everyday, such as a bag that does not exist yet. */
export function reportFailure(source: string | undefined, error: unknown): void {
  (error instanceof ParamsError ? log : logError)(`Data source ${source}`, error);
}

/** Keeps the raw results of a paged source: the method finds its place in the result of the page before. */
function createPageMemory() {
  const results = new Map<number, unknown>();
  let asked: unknown[] = [];
  return {
    /** Parameters may hold the time, and the state may change in what they don't read: one of the two stays the same. */
    before(page: number, parameters: unknown, state: unknown): unknown {
      const next = [parameters, state];
      if (!next.some((part, index) => sameData(part, asked[index]))) results.clear();
      asked = next;
      return results.get(page - 1);
    },
    keep: (page: number, rawResult: unknown) => void results.set(page, rawResult),
  };
}

/**
 * Runs a data source at mount, on refetch, when its page is refreshed, and whenever its record, the filter or the state it
 * sees has changed.
 * What has failed is run again at its second chance. `ignored` names state that plays no part in this.
 */
export function useDataSourceRuns(
  { dataSource, stateVars, filterParams, page }: DataSourceUse,
  skipBlockData: boolean,
  handlers: RunHandlers,
  ignored: string[] = [],
): DataSourceRuns {
  // Templates see stores that nothing here subscribes to, and a template's helper may itself be a hook.
  'use no memo';
  const gathered = useStateVars({}, dataSource?.dependencies, skipBlockData);
  const attributes = parse({ template: dataSource?.attributes ?? {}, data: { ...stateVars, ...gathered } });
  const [refetches, refetch] = useReducer((count: number) => count + 1, 0);
  const refreshes = useContext(RefreshesContext);
  const [follow] = useState(createAnswerOrder);
  const [memory] = useState(createPageMemory);
  const lastKey = useRef<UnknownRecord & { seen: UnknownRecord }>(undefined);
  const hasFailed = useRef(false);

  useEffect(
    () =>
      onSecondChance(() => {
        if (hasFailed.current) refetch();
      }),
    [],
  );

  useEffect(() => {
    const seen = Object.fromEntries(Object.entries(gathered).filter(([name]) => !ignored.includes(name)));
    const state = { dataSource, seen, filterParams };
    const key = { ...state, refetches, refreshes };
    const isSame = lastKey.current && sameData(key, lastKey.current);
    lastKey.current = key;
    if (isSame || !dataSource?.source || !canRun({ dataSource, stateVars: gathered })) return;

    const { source } = dataSource;
    const question = { source, attributes, filterParams };
    const previous = memory.before(page ?? 1, question, { ...state, stateVars });
    hasFailed.current = false;
    handlers.onStart();
    follow(
      { ...question, page },
      runDataSource({ dataSource, page, filterParams }, attributes, gathered, previous),
      {
        onAnswer([result, rawResult]) {
          memory.keep(page ?? 1, rawResult);
          handlers.onAnswer(result, rawResult, page);
        },
        onFailure(error) {
          hasFailed.current = !(error instanceof ParamsError);
          // Who has waited in vain is told so. What the app has stored meanwhile is no reason to wait once more.
          const { current: last } = lastKey;
          if (isLate(error) && last)
            lastKey.current = { ...last, seen: { ...last.seen, appStorageStateApi: storedData() } };
          reportFailure(source, error);
          handlers.onFailure(error);
        },
      },
    );
  });

  return [refetch, attributes];
}
