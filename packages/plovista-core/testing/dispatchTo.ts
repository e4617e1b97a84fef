import type { ActionRecord, HandleAction } from '../types';

/** A dispatcher that answers what a test wants, also what no handler would. */
export const dispatchTo =
  (answer: (action: ActionRecord) => unknown): HandleAction =>
  async (action) =>
    (await answer(action)) as undefined;
