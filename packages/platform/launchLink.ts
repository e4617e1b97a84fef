import { Linking } from 'react-native';
import { storage } from './storage';

const followedKey = 'followed-launch-link';

let isTaken = false;

/** The link that opened the app, or null. Android can open it anew in the same process, by another link. */
export async function getLaunchLink(): Promise<string | null> {
  isTaken = true;
  const [link, followed] = await Promise.all([
    Linking.getInitialURL(),
    storage.get(followedKey).catch(() => null),
  ]);
  if (followed === null) return link;
  await storage.remove(followedKey).catch(() => {});
  return link === followed ? null : link;
}

/** For an app that restarts itself, to which the phone gives its last link once more. One that nobody has taken yet is new. */
export async function noteLaunchLink(): Promise<void> {
  if (!isTaken) return;
  const link = await Linking.getInitialURL();
  if (link) await storage.set(followedKey, link);
}

/** Tells of every link that is opened while the app runs, until the function that it gives is called. */
export function onLink(listener: (url: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}
