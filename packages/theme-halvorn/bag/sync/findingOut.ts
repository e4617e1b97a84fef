import { isRecent } from '@plovista/platform/isRecent';

/** How often in a row nobody could find out what other phones have done to the bag. */
let failures = 0;

/** How many of the last tries have waited for an answer in vain, and when the last failure was. */
let silences = 0;
let failedAt = 0;

/** Milliseconds without a try after two of these. One would follow the other, and a checkout wait for all of them. */
const rest = 10_000;

const isResting = (): boolean => silences > 1 && isRecent(failedAt, rest);

/** Whether a try that began then has kept nobody waiting so far. One that fails later would do so again. */
export const isSoonAfter = (begun: number): boolean => isRecent(begun, 5000);

/** Whether it is worth while to ask again. What fails each time would keep a checkout closed for good. */
export const mayFindOut = (): boolean => failures > 0 && failures < 5 && !isResting();

/** Makes a try, unless the last ones have waited in vain. */
export async function findOut<Found>(attempt: () => Promise<Found>): Promise<Found> {
  if (isResting()) throw new Error('The shop gives no answers');
  // It counts as failed until it has ended well.
  failures += 1;
  const begun = Date.now();
  try {
    const found = await attempt();
    failures = 0;
    silences = 0;
    return found;
  } catch (error) {
    silences = isSoonAfter(begun) ? 0 : silences + 1;
    failedAt = Date.now();
    throw error;
  }
}
