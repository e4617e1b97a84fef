import type { ActionCall } from '@plovista/core/types';

/**
 * Closes the page that asks for it, once its work is done. Whoever has left that page meanwhile stays where they are,
 * on a screen that reads anew what it reads on focus. A handler dispatches it with its own `deps`, which know the page.
 */
export const leavePage: ActionCall<'GO_BACK'> = { action: 'GO_BACK', params: { ifInFront: true } };
