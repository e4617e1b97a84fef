import { Linking } from 'react-native';

/** The link that opened the app, or null. */
export const getLaunchLink = (): Promise<string | null> => Linking.getInitialURL();

/** Tells of every link that is opened while the app runs. */
export function onLink(listener: (url: string) => void): void {
  Linking.addEventListener('url', ({ url }) => listener(url));
}
