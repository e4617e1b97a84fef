import { Linking, Platform } from 'react-native';
import { hearAlways } from './hearAlways';
import { storage } from './storage';

const followedKey = 'followed-launch-link';

let isTaken = false;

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
 * first one for as long as the process lives.
 */
export async function getLaunchLink(): Promise<string | null> {
  if (isTaken && Platform.OS === 'ios') return null;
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

/** Tells of every link that is opened while the app runs, until the function that it gives is called. */
export const onLink = hearAlways<string>((hear) => {
  Linking.addEventListener('url', ({ url }) => {
    if (!isLoginReturn(url)) hear(url);
  });
});
