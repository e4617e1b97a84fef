import { Linking, Platform } from 'react-native';
import { storage } from './storage';

const followedKey = 'followed-launch-link';

let isTaken = false;

let listener: ((url: string) => void) | undefined;

/** What has come on an iPhone while nobody listened. */
let missed: string | null = null;

let isHearing = false;

/** The addresses by which Facebook's and Firebase's login come back to an iPhone's app lead nowhere in it. */
const isLoginReturn = (url: string) => /^(fb\d+:|[a-z][a-z\d+.-]*:\/\/firebaseauth\/)/i.test(url);

async function findNewLaunch(): Promise<string | null> {
  const [link, followed] = await Promise.all([
    Linking.getInitialURL(),
    storage.get(followedKey).catch(() => null),
  ]);
  if (followed === null) return link;
  await storage.remove(followedKey).catch(() => {});
  return link === followed ? null : link;
}

/**
 * The link that opened the app, or null. Android can open it anew in the same process, by another link. An iPhone gives the
 * first one for as long as the process lives, and tells of others only once.
 */
export async function getLaunchLink(): Promise<string | null> {
  if (isTaken && Platform.OS === 'ios') {
    const link = missed;
    missed = null;
    return link;
  }
  isTaken = true;
  const link = await findNewLaunch();
  return link && isLoginReturn(link) ? null : link;
}

/** For an app that restarts itself, to which the phone gives its last link once more. One that nobody has taken yet is new. */
export async function noteLaunchLink(): Promise<void> {
  if (!isTaken) return;
  const link = await Linking.getInitialURL();
  if (link) await storage.set(followedKey, link);
}

function hear(url: string): void {
  if (isLoginReturn(url)) return;
  if (listener) listener(url);
  else missed = url;
}

/** Tells of every link that is opened while the app runs, until the function that it gives is called. */
export function onLink(tell: (url: string) => void): () => void {
  if (!isHearing) Linking.addEventListener('url', ({ url }) => hear(url));
  isHearing = true;
  listener = tell;
  return () => {
    if (listener === tell) listener = undefined;
  };
}
