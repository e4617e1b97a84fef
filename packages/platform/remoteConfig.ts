import {
  fetchAndActivate,
  getRemoteConfig,
  getValue,
  setDefaults,
} from '@react-native-firebase/remote-config';
import { askFirebase } from './firebase';

/** Values that the shop keeps at Firebase. Fails where the build has no such service. */
export const fetchRemoteConfig = (defaults: Record<string, string>): Promise<Record<string, string>> =>
  askFirebase(async () => {
    const config = getRemoteConfig();
    await setDefaults(config, defaults);
    await fetchAndActivate(config);
    return Object.fromEntries(Object.keys(defaults).map((key) => [key, getValue(config, key).asString()]));
  });
