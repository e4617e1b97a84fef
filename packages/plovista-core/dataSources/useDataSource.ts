import { useReducer } from 'react';
import { actions, type RequestState, reducer } from '../state/request';
import type { UnknownRecord } from '../types';
import { type DataSourceUse, useDataSourceRuns } from './useDataSourceRuns';

/**
 * Runs a block's data source and gives the request's state, a function that runs it again, and the attributes as
 * evaluated. `response` of the state also tells the page that the data belongs to.
 */
export function useDataSource(
  request: DataSourceUse,
  skipBlockData = false,
  initialLoading = false,
): [state: RequestState, refetch: () => void, attributes: UnknownRecord] {
  const [state, dispatch] = useReducer(reducer, { loading: initialLoading, error: null });
  const start = () => dispatch({ type: actions.REQUEST_START });

  const [refetch, attributes] = useDataSourceRuns(request, skipBlockData, {
    onStart: start,
    onAnswer(data, rawResponse, page) {
      start(); // An older run of the same question may have failed since this one started.
      const payload = page === undefined ? { data } : { data, page };
      const responseType = request.dataSource?.responseType;
      dispatch({ type: actions.REQUEST_END, payload, rawResponse, responseType });
    },
    onFailure: (error) => dispatch({ type: actions.REQUEST_END, payload: error, error: true }),
  });
  return [state, refetch, attributes];
}
