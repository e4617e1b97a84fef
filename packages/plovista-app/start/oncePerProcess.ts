/**
 * For work that a home page asks for each time it mounts but that must happen once: taking the link that opened the
 * app, or adding a listener. The first call starts it; `latest` gives it the newest caller's dependencies whenever it
 * needs them.
 */
export function oncePerProcess<D>(work: (latest: () => D) => void): (deps: D) => void {
  let newest: { deps: D } | undefined;
  return (deps) => {
    const isFirst = !newest;
    newest = { deps };
    if (isFirst) work(() => newest?.deps ?? deps);
  };
}
