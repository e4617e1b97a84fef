/** Even while the app is busy all the time, waiting work starts after this many milliseconds. */
const longestWait = 1000;

/**
 * Runs work once the app has nothing more urgent to do, such as an animation or a touch, in the order of the calls.
 * Gives a function that calls it off.
 */
export function whenIdle(work: () => void): () => void {
  if (typeof requestIdleCallback === 'function') {
    const handle = requestIdleCallback(work, { timeout: longestWait });
    return () => cancelIdleCallback(handle);
  }
  const timer = setTimeout(work, 0);
  return () => clearTimeout(timer);
}
