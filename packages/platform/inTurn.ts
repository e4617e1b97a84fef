const running = new Map<string, Promise<unknown>>();

/** Runs work on the same thing, which the key names, one after another, whether or not the work before it failed. */
export function inTurn<T>(key: string, work: () => Promise<T>): Promise<T> {
  const turn = (running.get(key) ?? Promise.resolve()).then(work, work);
  running.set(key, turn);
  const settled = () => {
    if (running.get(key) === turn) running.delete(key);
  };
  turn.then(settled, settled);
  return turn;
}
