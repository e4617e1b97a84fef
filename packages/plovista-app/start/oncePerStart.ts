const ends = new Set<() => void>();

/** For the app's root, as it comes and as it goes. What a page of an earlier one has begun late ends with that, too. */
export function endStartWork(): void {
  for (const end of ends) end();
  ends.clear();
}

/**
 * For work that a home page asks for each time it mounts but that must happen once for each start of the app: taking the
 * link that opened it, or adding a listener. After its back button, Android starts the app's root anew in the same process.
 * The first call starts the work, and what that gives ends it; `latest` gives the newest caller's dependencies whenever it
 * needs them.
 */
export function oncePerStart<D>(work: (latest: () => D) => (() => void) | undefined): (deps: D) => void {
  let newest: { deps: D } | undefined;
  return (deps) => {
    const isFirst = !newest;
    newest = { deps };
    if (!isFirst) return;
    const end = work(() => newest?.deps ?? deps);
    ends.add(() => {
      newest = undefined;
      end?.();
    });
  };
}
