import type { UnknownRecord } from '@plovista/core/types';
import { isRecord } from '@plovista/platform/isRecord';

/** What a repeatable list holds; each block on a page has its own. */
export interface ListState {
  /** Until the first load has ended, and again after a change of filters. */
  loading: boolean;
  /** While a further page is on its way. */
  tailLoading: boolean;
  /** A single record when the source answered with one. */
  items: unknown[] | UnknownRecord;
  data: UnknownRecord;
  /** The page that is asked for, from 1. */
  page: number;
  dsPaths: unknown[];
  /** Whether the last load brought anything. */
  hasMorePage?: boolean;
  error?: unknown;
  filterParams?: UnknownRecord;
  /** The page that was loaded last, and the place of its first item. */
  lastPage?: { page: number; start: number };
}

export const actions = {
  DATA_LOADED: 'DATA_LOADED',
  LOAD_NEXT_PAGE: 'LOAD_NEXT_PAGE',
  APPLY_FILTERS: 'APPLY_FILTERS',
  REQUEST_ERROR: 'REQUEST_ERROR',
} as const;

export type ListMessage =
  | {
      type: 'DATA_LOADED';
      payload: { data?: unknown };
      /** "replace" drops what was loaded before. */
      responseType?: unknown;
      /** False drops what was loaded before. */
      hasPages?: unknown;
      /** The page that the data belongs to. Loaded once more, it takes the place of its former items. */
      page?: number;
    }
  | { type: 'LOAD_NEXT_PAGE' }
  | { type: 'APPLY_FILTERS'; payload: { data?: UnknownRecord } }
  | { type: 'REQUEST_ERROR'; payload: { error?: unknown }; responseType?: unknown };

export const initialListState: ListState = {
  loading: true,
  tailLoading: false,
  items: [],
  data: {},
  page: 1,
  dsPaths: [],
};

function addItems(
  state: ListState,
  message: Extract<ListMessage, { type: 'DATA_LOADED' }>,
): Pick<ListState, 'items' | 'lastPage'> {
  const { payload, responseType, hasPages, page } = message;
  const { data } = payload;
  if (!Array.isArray(data)) return { items: isRecord(data) ? data : [], lastPage: undefined };

  const held =
    responseType === 'replace' || hasPages === false || !Array.isArray(state.items) ? [] : state.items;
  const repeated = page !== undefined && page === state.lastPage?.page ? state.lastPage : undefined;
  const before = repeated ? held.slice(0, repeated.start) : held;
  // A card drawn for a hole would show the page's own data.
  const found = data.filter((item) => item !== null && item !== undefined);
  return {
    items: [...before, ...found],
    lastPage: page === undefined ? undefined : { page, start: before.length },
  };
}

export function reducer(state: ListState, message: ListMessage): ListState {
  switch (message.type) {
    case actions.DATA_LOADED: {
      const { data } = message.payload;
      const isNextOnItsWay = state.tailLoading && message.page !== undefined && message.page < state.page;
      return {
        ...state,
        ...addItems(state, message),
        hasMorePage: Array.isArray(data) && data.length > 0,
        loading: false,
        tailLoading: isNextOnItsWay,
        error: null,
      };
    }
    case actions.LOAD_NEXT_PAGE:
      return { ...state, page: Number(state.page) + 1, tailLoading: true, loading: false, error: null };
    case actions.APPLY_FILTERS:
      return {
        ...state,
        page: 1,
        items: [],
        lastPage: undefined,
        loading: true,
        tailLoading: false,
        filterParams: message.payload.data,
      };
    case actions.REQUEST_ERROR:
      return { ...state, loading: false, tailLoading: false, error: message.payload.error };
    default:
      return state;
  }
}
