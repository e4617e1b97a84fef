import { isRecent } from '@plovista/platform/isRecent';

/** When the tap came for which a checkout is being prepared. */
let tappedAt: number | undefined;

/** Milliseconds. A plug-in's function that never ends keeps the checkout closed for no longer. */
const patience = 60_000;

/** A second tap or a link, while the first tap still waits for the shop, would open a second checkout. */
export const isCheckoutWaiting = (): boolean => tappedAt !== undefined && isRecent(tappedAt, patience);

/** `work` has to last from the tap until the checkout can be shown. When another one has begun since, it gives nothing. */
export async function whileWaiting<T>(work: () => Promise<T>): Promise<T | undefined> {
  const begun = Date.now();
  tappedAt = begun;
  try {
    const result = await work();
    return tappedAt === begun ? result : undefined;
  } finally {
    if (tappedAt === begun) tappedAt = undefined;
  }
}
