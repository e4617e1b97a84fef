import { getForegroundPermissionsAsync, requestForegroundPermissionsAsync } from 'expo-location';

/** Lets pages in web views know where the shopper is, if the shopper agrees. */
export async function askForLocation(): Promise<void> {
  const { granted, canAskAgain } = await getForegroundPermissionsAsync();
  if (!granted && canAskAgain) await requestForegroundPermissionsAsync();
}
