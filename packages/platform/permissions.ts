import { getForegroundPermissionsAsync, requestForegroundPermissionsAsync } from 'expo-location';

/** What a web page may want of the phone. */
export type Permission = 'location' | 'camera' | 'microphone' | 'speechRecognition';

/**
 * "denied" can be asked for again, "blocked" only be changed in the phone's settings. With "onUse", the phone asks by
 * itself as soon as a page uses it, and tells the app nothing.
 */
export type PermissionStatus = 'granted' | 'limited' | 'denied' | 'blocked' | 'unavailable' | 'onUse';

type Answer = Awaited<ReturnType<typeof getForegroundPermissionsAsync>>;

const statusOf = ({ granted, canAskAgain }: Answer): PermissionStatus =>
  granted ? 'granted' : canAskAgain ? 'denied' : 'blocked';

const answerEach =
  (askForLocation: () => Promise<Answer>) =>
  (wanted: Permission[]): Promise<PermissionStatus[]> =>
    Promise.all(
      wanted.map(async (name) => (name === 'location' ? statusOf(await askForLocation()) : 'onUse')),
    );

/** Each answers in the order of what it was asked. */
export const permissions = {
  check: answerEach(getForegroundPermissionsAsync),
  request: answerEach(requestForegroundPermissionsAsync),
};
