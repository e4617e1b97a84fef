import { ParamsError } from '@plovista/core/dataSources/paramsRules';
import { mostBarePages } from '@plovista/core/dataSources/queries';
import { useDataSource } from '@plovista/core/dataSources/useDataSource';
import { sameData } from '@plovista/core/dataSources/values';
import { usePageState } from '@plovista/core/state/pageState';
import type { ActionRecord, BlockRecord } from '@plovista/core/types';
import pick from 'lodash/pick';
import { type Dispatch, useEffect, useEffectEvent, useRef } from 'react';
import { useContextDispatch, useContextState } from '../renderer/blockContext';
import { type GivenPageState, legecyDataStoreMap } from './legecyDataStoreMap';
import { announcesMore, isPaged } from './paging';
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
  /** While the source is asked again after a failure. */
  isRetrying?: boolean;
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
  // The source does not run again for the same filters, so they must not empty the list either.
  const filters = usePageState((page) => (allowFilters ? pick(page, filterKeys) : undefined), sameData);
  useEffect(() => {
    if (filters) dispatch({ type: 'APPLY_FILTERS', payload: { data: filters } });
  }, [filters, dispatch]);

  const given = pageState?.state;
  useEffect(() => {
    if (given?.sort || given?.filters) dispatch({ type: 'APPLY_FILTERS', payload: { data: given } });
  }, [given, dispatch]);

  const [request, refetch, { params }] = useDataSource({
    dataSource,
    page: state.page,
    currentAction,
    filterParams: state.filterParams ?? filters,
    blockData,
    stateVars: { blockData, currentAction },
  });

  const watched = usePageState((page) => pick(page, dataSource?.dependencies?.pageState ?? []), sameData);
  const lastParams = useRef(params);
  const onPageChange = useEffectEvent(() => {
    const isSameQuestion = sameData(params, lastParams.current);
    lastParams.current = params;
    if (isSameQuestion || state.page === 1) return;
    // Further pages of something else don't belong below what the list holds.
    dispatch({ type: 'APPLY_FILTERS', payload: { data: state.filterParams } });
    refetch();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: parameters may hold the time, which is no new question
  useEffect(() => onPageChange(), [watched]);

  const { response, error, rawResponse } = request;
  const barePages = useRef(0);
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
    // Plug-ins take out what the shop hides, which may be all that a page held.
    const isBare = Array.isArray(data) && data.length === 0 && page === state.page;
    // The first page answers a new question.
    if (!isBare || page === 1) barePages.current = 0;
    if (isBare) barePages.current += 1;
    if (
      isBare &&
      barePages.current < mostBarePages &&
      isPaged(block, currentAction) &&
      announcesMore(dataSource?.attributes?.mapping, rawResponse)
    ) {
      dispatch({ type: 'LOAD_NEXT_PAGE' });
      refetch();
    }
  });
  useEffect(() => {
    if (response) onAnswer(response);
  }, [response]);

  useEffect(() => {
    // Where there was nothing to ask for, there is nothing to show, and nothing has failed.
    if (error instanceof ParamsError) onAnswer({});
    else if (error) dispatch({ type: 'REQUEST_ERROR', payload: { error } });
  }, [error, dispatch]);

  const publish = usePageState((page) => page.setBlockDataSourceResponse);
  useEffect(() => {
    if (pageStateName && rawResponse !== undefined) publish(String(pageStateName), rawResponse);
  }, [rawResponse, pageStateName, publish]);

  return [state, { dispatch, refetch, isRetrying: Boolean(state.error) && !request.error }];
}
