import { onSecondChance } from '@plovista/core/services/secondChance';
import { doubtConnection } from '@plovista/platform/connection';
import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useState } from 'react';

/** Milliseconds after which a picture is asked for again. What still fails then is gone, as far as anybody can tell. */
const pauses = [2_000, 20_000, 60_000];

interface Loading {
  uri?: string;
  /** How often it was asked for again. */
  reloads: number;
  /** How many pauses have passed since it last had a better chance than a moment before. */
  pausesPassed: number;
  hasFailed: boolean;
}

const first: Loading = { reloads: 0, pausesPassed: 0, hasFailed: false };

/** The addresses that failed when they were last asked for, and what asks again for those that are still in view. */
const failed = new Set<string>();
const waiting = new Set<() => void>();

/**
 * Has a picture that failed loaded again: soon, when the phone is online again, when another one that had failed is there
 * after all, and when the shopper comes back to the screen or to the app. A view loads its picture anew when it gets another
 * key, and tells what came of that.
 */
export function useReloading(uri: string | undefined): [key: number, fail: () => void, succeed: () => void] {
  const [last, setLast] = useState<Loading>(first);
  // Lists hand a view to another picture.
  const { reloads, pausesPassed, hasFailed } = last.uri === uri ? last : first;
  const navigation = useContext(NavigationContext);

  useEffect(() => {
    if (!hasFailed) return;
    const reload = (passed: number) =>
      setLast({ uri, reloads: reloads + 1, pausesPassed: passed, hasFailed: false });
    const pause = pauses[pausesPassed];
    const timer = pause === undefined ? undefined : setTimeout(() => reload(pausesPassed + 1), pause);
    // A line that is just back may fail once more.
    const beginAnew = () => reload(0);
    const stops = [onSecondChance(beginAnew), navigation?.addListener('focus', beginAnew)];
    waiting.add(beginAnew);
    return () => {
      waiting.delete(beginAnew);
      clearTimeout(timer);
      for (const stop of stops) stop?.();
    };
  }, [uri, reloads, pausesPassed, hasFailed, navigation]);

  const fail = () => {
    if (!uri) return;
    failed.add(uri);
    doubtConnection();
    setLast({ uri, reloads, pausesPassed, hasFailed: true });
  };
  const succeed = () => {
    if (uri && failed.delete(uri)) for (const reload of [...waiting]) reload();
  };
  return [reloads, fail, succeed];
}
