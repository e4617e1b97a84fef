import { isRecent } from '@plovista/platform/isRecent';
import { focusManager } from '@tanstack/react-query';

/** Milliseconds outside the app after which what it shows may be wrong: prices, say, or what is sold out. */
const longAway = 5 * 60_000;

/** Calls back each time that the shopper comes back to the app after long. */
export function onLateReturn(callback: () => void): () => void {
  let leftAt: number | undefined;
  return focusManager.subscribe((isInFront) => {
    if (isInFront && leftAt !== undefined && !isRecent(leftAt, longAway)) callback();
    leftAt = isInFront ? undefined : Date.now();
  });
}
