let isWaiting = false;

/** A second tap, while the first still waits for the shop, would open the checkout twice. */
export const isCheckoutWaiting = (): boolean => isWaiting;

export async function whileWaiting<T>(work: () => Promise<T>): Promise<T> {
  isWaiting = true;
  try {
    return await work();
  } finally {
    isWaiting = false;
  }
}
