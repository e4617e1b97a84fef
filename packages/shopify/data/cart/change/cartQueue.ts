/**
 * Changes of the shopper's cart, one after another.
 *
 * - A change starts when the one before it has ended, well or badly, and works on the cart that is stored then. So
 *   two quick ones never make two carts.
 * - Whatever the shop answers is stored before the next change starts.
 * - The queue never waits for something that may itself need the queue: the second try of a change goes to its end,
 *   and handlers of errors run beside it. Only the caller waits for those.
 */
let last: Promise<unknown> = Promise.resolve();

/** How many jobs have failed since the start. */
let failures = 0;

/** For a job that itself waits for nothing in the queue. The next one also waits for what follows it, the caller doesn't. */
export function queueChange<T>(job: () => Promise<T>, follow?: () => Promise<void>): Promise<T> {
  const turn = last.then(job);
  last = turn.then(follow).catch(() => {
    failures += 1;
  });
  return turn;
}

/** Changes with all that follows from them. Between a change and the gift that it earns, the queue is empty. */
let underWay: Promise<unknown> = Promise.resolve();

/** Counts as one change until all of it has been made. */
export function asWhole<T>(change: Promise<T>): Promise<T> {
  const before = underWay;
  underWay = change.then(
    () => before,
    () => before,
  );
  return change;
}

/** Runs a job when all that is under way now has ended, other such jobs included. */
export const afterChanges = <T>(job: () => Promise<T>): Promise<T> => asWhole(underWay.then(job));

/**
 * Completes when no change is waiting or under way any more, also none that has come in the meantime. Tells whether the
 * shop has answered all of them. What is part of a change would wait for itself.
 */
export async function allChangesMade(): Promise<boolean> {
  const before = failures;
  const awaited = [last, underWay];
  await Promise.all(awaited);
  const isEnd = awaited[0] === last && awaited[1] === underWay;
  return (isEnd || (await allChangesMade())) && failures === before;
}
