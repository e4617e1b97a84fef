import * as SplashScreen from 'expo-splash-screen';

/** The picture that the phone shows while the app loads. Hiding it twice is harmless. */
export const splash = {
  keep: (): void => void SplashScreen.preventAutoHideAsync().catch(() => {}),
  hide: (): void => void SplashScreen.hideAsync().catch(() => {}),
};
