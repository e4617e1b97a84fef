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

/**
 * Has a picture that failed loaded again: soon, when the phone is online again, and when the shopper comes back to the
 * screen or to the app. A view loads its picture anew when it gets another key, and tells by `fail` that it could not.
 */
export function useReloading(uri: string | undefined): [key: number, fail: () => void] {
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
    return () => {
      clearTimeout(timer);
      for (const stop of stops) stop?.();
    };
  }, [uri, reloads, hasFailed, navigation]);

  const fail = () => {
    if (!uri) return;
    doubtConnection();
    setLast({ uri, reloads, hasFailed: true });
  };
  return [reloads, fail];
}
