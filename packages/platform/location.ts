import {
  Accuracy,
  enableNetworkProviderAsync,
  getCurrentPositionAsync,
  hasServicesEnabledAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location';

/** In decimal degrees. */
export interface Position {
  latitude: number;
  longitude: number;
}

const timeLimit = 20_000;

/** The SDK may look for a position without an end. */
async function locate(): Promise<Position> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error(`No position within ${timeLimit} ms`)), timeLimit);
  });
  try {
    const options = { accuracy: Accuracy.High, mayShowUserSettingsDialog: false };
    const { coords } = await Promise.race([getCurrentPositionAsync(options), late]);
    return { latitude: coords.latitude, longitude: coords.longitude };
  } finally {
    clearTimeout(timer);
  }
}

/** Where the phone is. Fails if the shopper does not want to tell, or the phone does not know. */
export async function currentPosition(): Promise<Position> {
  const { granted } = await requestForegroundPermissionsAsync();
  if (!granted) throw new Error('The shopper does not share the position');
  // Android asks the shopper to switch its location services on; elsewhere this does nothing.
  if (!(await hasServicesEnabledAsync())) await enableNetworkProviderAsync();
  return locate();
}
