import {
  Accuracy,
  enableNetworkProviderAsync,
  getCurrentPositionAsync,
  hasServicesEnabledAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location';
import { within } from './within';

/** In decimal degrees. */
export interface Position {
  latitude: number;
  longitude: number;
}

const timeLimit = 20_000;

/** The SDK may look for a position without an end. */
async function locate(): Promise<Position> {
  const options = { accuracy: Accuracy.High, mayShowUserSettingsDialog: false };
  const found = await within(timeLimit, getCurrentPositionAsync(options));
  if (!found) throw new Error(`No position within ${timeLimit} ms`);
  return { latitude: found.coords.latitude, longitude: found.coords.longitude };
}

/** Where the phone is. Fails if the shopper does not want to tell, or the phone does not know. */
export async function currentPosition(): Promise<Position> {
  const { granted } = await requestForegroundPermissionsAsync();
  if (!granted) throw new Error('The shopper does not share the position');
  // Android asks the shopper to switch its location services on; elsewhere this does nothing.
  if (!(await hasServicesEnabledAsync())) await enableNetworkProviderAsync();
  return locate();
}
