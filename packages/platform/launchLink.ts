import { Linking } from 'react-native';

/** The link that opened the app, or null. Android can open it anew in the same process, by another link. */
export const getLaunchLink = (): Promise<string | null> => Linking.getInitialURL();

/** Tells of every link that is opened while the app runs, until the function that it gives is called. */
export function onLink(listener: (url: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}
