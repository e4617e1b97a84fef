import type { BlockRecord } from '@plovista/core/types';
import { somethingWentWrong } from '../data/format/failureText';

/** Stands in place of a list that could not be loaded. */
export const failedList = (retry: () => unknown): BlockRecord => ({
  name: 'plovista/error-block',
  attributes: {
    error: { message: somethingWentWrong },
    errorText: somethingWentWrong,
    onErrorRetry: () => void retry(),
  },
});

/** Stands in place of a list that has nothing in it. */
export const emptyList = (): BlockRecord => ({
  name: 'plovista/error-block',
  attributes: { empty: true, emptyText: 'No Items' },
});
