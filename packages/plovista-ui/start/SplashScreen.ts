/** The theme kit's splash is the one that the app starts with. */
export { SplashScreen } from '@plovista/app/start/SplashScreen';
