import { type Permission as AndroidPermission, PermissionsAndroid } from 'react-native';
import type { permissions as iPhone, Permission, PermissionStatus } from './permissions';

const { ACCESS_COARSE_LOCATION, ACCESS_FINE_LOCATION, CAMERA, RECORD_AUDIO } = PermissionsAndroid.PERMISSIONS;

/** Any of them will do. The precise place can't be asked for alone: the shopper chooses how much to tell. */
const names: Record<Permission, AndroidPermission[]> = {
  location: [ACCESS_FINE_LOCATION, ACCESS_COARSE_LOCATION],
  camera: [CAMERA],
  microphone: [RECORD_AUDIO],
  speechRecognition: [RECORD_AUDIO],
};

const statuses: Record<string, PermissionStatus> = {
  [PermissionsAndroid.RESULTS.GRANTED]: 'granted',
  [PermissionsAndroid.RESULTS.DENIED]: 'denied',
  [PermissionsAndroid.RESULTS.NEVER_ASK_AGAIN]: 'blocked',
};

async function check(name: Permission): Promise<PermissionStatus> {
  const given = await Promise.all(names[name].map((each) => PermissionsAndroid.check(each)));
  return given.includes(true) ? 'granted' : 'denied';
}

const checkEach = (wanted: Permission[]) => Promise.all(wanted.map(check));

export const permissions: typeof iPhone = {
  check: checkEach,
  /** All in one dialog after the other: Android takes one request at a time. */
  async request(wanted) {
    const known = await checkEach(wanted);
    // Who has told the approximate place would be asked for the precise one at each page.
    const missing = wanted.filter((_, index) => known[index] !== 'granted');
    const answers = await PermissionsAndroid.requestMultiple(missing.flatMap((name) => names[name]));
    return wanted.map((name, index) => {
      if (known[index] === 'granted') return 'granted';
      const given = names[name].map((each) => statuses[answers[each]] ?? 'unavailable');
      return given.find((status) => status === 'granted') ?? given[0] ?? 'unavailable';
    });
  },
};
