import type { PageState } from '@plovista/core/state/pageState';

/** How many the shopper wants, as the page's quantity picker says; one without it. */
export const readPageQuantity = (pageState: PageState): number => Number(pageState.quantity) || 1;
