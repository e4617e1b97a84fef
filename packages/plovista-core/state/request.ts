import type { UnknownRecord } from '../types';

/** The state of a request that a block or a page has made. */
export interface RequestState {
  loading?: boolean;
  error?: unknown;
  data?: unknown;
  response?: unknown;
  rawResponse?: unknown;
  responseType?: unknown;
}

export const actions = { REQUEST_START: 'REQUEST_START', REQUEST_END: 'REQUEST_END' } as const;

export type RequestMessage =
  | { type: 'REQUEST_START' }
  | {
      type: 'REQUEST_END';
      payload?: unknown;
      error?: unknown;
      rawResponse?: unknown;
      responseType?: unknown;
    };

/** After a failure the data of the run before stays. */
export function reducer(state: RequestState, message: RequestMessage): RequestState {
  switch (message.type) {
    case actions.REQUEST_START:
      return { ...state, loading: true, error: null };
    case actions.REQUEST_END: {
      const { payload, error, rawResponse, responseType } = message;
      const ended = { ...state, rawResponse, responseType, loading: false };
      return error
        ? { ...ended, error: payload }
        : { ...ended, data: (payload as UnknownRecord | undefined)?.data, response: payload };
    }
    default:
      return state;
  }
}
