import { within } from '@plovista/platform/within';

let isWaiting = false;

/** A second tap or a link, while the first tap still waits for the shop, would open a second checkout. */
export const isCheckoutWaiting = (): boolean => isWaiting;

/** Milliseconds. All that asks the shop has given up by then, but a plug-in's function may never end. */
const patience = 60_000;

/** `work` has to last from the tap until the checkout can be shown. What comes too late is left out, and `late` given for it. */
export async function whileWaiting<T>(work: () => Promise<T>, late?: T): Promise<T | undefined> {
  isWaiting = true;
  try {
    return await within(patience, work(), late);
  } finally {
    isWaiting = false;
  }
}
