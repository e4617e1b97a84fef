import { type Permission as AndroidPermission, PermissionsAndroid } from 'react-native';
import type { permissions as iPhone, Permission, PermissionStatus } from './permissions';

const { ACCESS_FINE_LOCATION, CAMERA, RECORD_AUDIO } = PermissionsAndroid.PERMISSIONS;

const names: Record<Permission, AndroidPermission> = {
  location: ACCESS_FINE_LOCATION,
  camera: CAMERA,
  microphone: RECORD_AUDIO,
  speechRecognition: RECORD_AUDIO,
};

const statuses: Record<string, PermissionStatus> = {
  [PermissionsAndroid.RESULTS.GRANTED]: 'granted',
  [PermissionsAndroid.RESULTS.DENIED]: 'denied',
  [PermissionsAndroid.RESULTS.NEVER_ASK_AGAIN]: 'blocked',
};

export const permissions: typeof iPhone = {
  check: (wanted) =>
    Promise.all(
      wanted.map(async (name) => ((await PermissionsAndroid.check(names[name])) ? 'granted' : 'denied')),
    ),
  /** All in one dialog after the other: Android takes one request at a time. */
  async request(wanted) {
    const answers = await PermissionsAndroid.requestMultiple(wanted.map((name) => names[name]));
    return wanted.map((name) => statuses[answers[names[name]]] ?? 'unavailable');
  },
};
