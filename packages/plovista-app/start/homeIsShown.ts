import { createValue } from '@plovista/core/state/createValue';

/** Whether the home screen shows its page. What only stands beside it is drawn after that. */
export const homeIsShown = createValue(false);
