import { AppState } from 'react-native';
import { serviceUrl } from './endpoints';

/** Milliseconds until the shop is asked again, each time twice as many, up to the longest. */
const firstPause = 1_000;
const longestPause = 15_000;
/** For how many what fails at the same time is one doubt. */
const burst = 300;
/** For how many an answer is waited for. */
const patience = 10_000;

/** Any answer will do, also one that a browser keeps to itself. */
async function isReachable(): Promise<boolean> {
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), patience);
  try {
    await fetch(serviceUrl('plovista'), {
      method: 'HEAD',
      mode: 'no-cors',
      cache: 'no-store',
      signal: abort.signal,
    });
    return true;
  } catch {
    return false;
  } finally {
    clearTimeout(timer);
  }
}

let doubt: (() => void) | undefined;
/** The first requests leave before anybody watches. */
let isDoubtedEarly = false;

/** For whoever got no answer: it may be the connection, which is then looked at. */
export function doubtConnection(): void {
  if (doubt) doubt();
  else isDoubtedEarly = true;
}

/**
 * Tells when the phone loses its connection and when it has one again. Without a native library a phone can't tell, and a
 * browser knows only of its network, so the shop is asked whether it can be reached: once when there is a doubt, and then
 * until it answers.
 */
export function watchConnection(tell: (isOnline: boolean) => void): () => void {
  let isAsking = false;
  let isDoubted = false;
  let pause = firstPause;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const lookLater = (delay: number) => {
    timer ??= setTimeout(look, delay);
  };
  const look = async () => {
    clearTimeout(timer);
    timer = undefined;
    isDoubted = true;
    // What the phone stops in the background tells nothing.
    if (isAsking || AppState.currentState === 'background') return;
    isAsking = true;
    const isOnline = await isReachable();
    isAsking = false;
    if (doubt !== begin) return;
    isDoubted = !isOnline;
    if (isOnline) pause = firstPause;
    else {
      lookLater(pause);
      pause = Math.min(2 * pause, longestPause);
    }
    tell(isOnline);
  };
  const begin = () => lookLater(burst);
  doubt = begin;
  if (isDoubtedEarly) begin();
  isDoubtedEarly = false;

  const comeBack = AppState.addEventListener('change', (state) => {
    if (state === 'active' && isDoubted) void look();
  });
  // Phones have no such events.
  const events = ['online', 'offline'];
  for (const event of events) globalThis.addEventListener?.(event, look);
  return () => {
    if (doubt === begin) doubt = undefined;
    clearTimeout(timer);
    comeBack.remove();
    for (const event of events) globalThis.removeEventListener?.(event, look);
  };
}
