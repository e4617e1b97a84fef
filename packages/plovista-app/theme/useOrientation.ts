import { useWindowDimensions } from 'react-native';

/** The size that the app has to draw on. The caller draws again when the phone is turned. */
export function useOrientation(): { screenWidth: number; screenHeight: number } {
  const { width, height } = useWindowDimensions();
  return { screenWidth: width, screenHeight: height };
}
