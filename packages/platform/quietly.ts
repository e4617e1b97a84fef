/**
 * Runs what must never disturb the app, such as a report to a service that a build may come without. A failure, an
 * immediate one or a later one, ends here.
 */
export function quietly<T>(work: () => T): T | undefined {
  try {
    const result = work();
    if (result instanceof Promise) result.catch(() => {});
    return result;
  } catch {
    return undefined;
  }
}
