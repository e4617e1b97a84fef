import { useDataSource } from '@plovista/core/dataSources/useDataSource';
import { usePageState } from '@plovista/core/state/pageState';
import type { ActionRecord, BlockRecord } from '@plovista/core/types';
import pick from 'lodash/pick';
import { type Dispatch, useEffect, useEffectEvent } from 'react';
import { shallow } from 'zustand/shallow';
import { useContextDispatch, useContextState } from '../renderer/blockContext';
import { type GivenPageState, legecyDataStoreMap } from './legecyDataStoreMap';
import type { ListMessage, ListState } from './reducer';

export interface BlockListDataOptions {
  block: BlockRecord;
  currentAction?: ActionRecord;
  blockData?: unknown;
  pageState?: GivenPageState;
}

export interface BlockListControl {
  dispatch: Dispatch<ListMessage>;
  /** Asks the source once more for the page that the list stands at. */
  refetch: () => void;
}

/** Loads the items of a list block into the block's list state. */
export function useBlockListData({
  block,
  currentAction,
  blockData,
  pageState,
}: BlockListDataOptions): [state: ListState, control: BlockListControl] {
  const state = useContextState();
  const dispatch = useContextDispatch();
  const dataSource = legecyDataStoreMap({ attributes: block.attributes, pageState });
  const { allowFilters, filterVars, pageStateName } = dataSource?.attributes ?? {};

  const filterKeys = (filterVars as { pageState?: string[] } | undefined)?.pageState ?? [];
  const filters = usePageState((page) => (allowFilters ? pick(page, filterKeys) : undefined), shallow);
  useEffect(() => {
    if (filters) dispatch({ type: 'APPLY_FILTERS', payload: { data: filters } });
  }, [filters, dispatch]);

  const given = pageState?.state;
  useEffect(() => {
    if (given?.sort || given?.filters) dispatch({ type: 'APPLY_FILTERS', payload: { data: given } });
  }, [given, dispatch]);

  const [request, refetch] = useDataSource({
    dataSource,
    page: state.page,
    currentAction,
    filterParams: state.filterParams ?? filters,
    blockData,
    stateVars: { blockData, currentAction },
  });

  const { response, error, rawResponse } = request;
  const onAnswer = useEffectEvent(({ data, page }: { data?: unknown; page?: number }) => {
    dispatch({
      type: 'DATA_LOADED',
      responseType: dataSource?.responseType,
      // A source that has nothing to give has answered all the same.
      payload: { data: data || [] },
      // Without pages, each load brings the whole list.
      hasPages: Boolean(block.attributes?.hasPages),
      page,
    });
  });
  useEffect(() => {
    if (response) onAnswer(response);
  }, [response]);

  useEffect(() => {
    if (error) dispatch({ type: 'REQUEST_ERROR', payload: { error } });
  }, [error, dispatch]);

  const publish = usePageState((page) => page.setBlockDataSourceResponse);
  useEffect(() => {
    if (pageStateName && rawResponse !== undefined) publish(String(pageStateName), rawResponse);
  }, [rawResponse, pageStateName, publish]);

  return [state, { dispatch, refetch }];
}
