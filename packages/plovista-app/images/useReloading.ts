import { onSecondChance } from '@plovista/core/services/secondChance';
import { doubtConnection } from '@plovista/platform/connection';
import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useState } from 'react';

/** Milliseconds after which a picture is asked for again. What still fails then is gone, as far as anybody can tell. */
const pauses = [2_000, 20_000];

interface Loading {
  uri?: string;
  /** How often it was asked for again. */
  reloads: number;
  hasFailed: boolean;
}

/** The addresses that failed when they were last asked for, and what asks again for those that are still in view. */
const failed = new Set<string>();
const waiting = new Set<() => void>();

/**
 * Has a picture that failed loaded again: soon, when the phone is online again, when another one that had failed is there
 * after all, and when the shopper comes back to the screen or to the app. A view loads its picture anew when it gets another
 * key, and tells what came of that.
 */
export function useReloading(uri: string | undefined): [key: number, fail: () => void, succeed: () => void] {
  const [last, setLast] = useState<Loading>({ reloads: 0, hasFailed: false });
  // Lists hand a view to another picture.
  const { reloads, hasFailed } = last.uri === uri ? last : { reloads: 0, hasFailed: false };
  const navigation = useContext(NavigationContext);

  useEffect(() => {
    if (!hasFailed) return;
    const reload = () => setLast({ uri, reloads: reloads + 1, hasFailed: false });
    const pause = pauses[reloads];
    const timer = pause === undefined ? undefined : setTimeout(reload, pause);
    const stops = [onSecondChance(reload), navigation?.addListener('focus', reload)];
    waiting.add(reload);
    return () => {
      waiting.delete(reload);
      clearTimeout(timer);
      for (const stop of stops) stop?.();
    };
  }, [uri, reloads, hasFailed, navigation]);

  const fail = () => {
    if (!uri) return;
    failed.add(uri);
    doubtConnection();
    setLast({ uri, reloads, hasFailed: true });
  };
  const succeed = () => {
    if (uri && failed.delete(uri)) for (const reload of [...waiting]) reload();
  };
  return [reloads, fail, succeed];
}
