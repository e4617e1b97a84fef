import { useOption } from '@plovista/core/appSettings';
import { useWindowDimensions, View } from 'react-native';
import { PlovistaRemoteImage } from '../images/PlovistaRemoteImage';

/** The shop's splash image on its splash colour. */
export function SplashScreen() {
  const { width, height } = useWindowDimensions();
  return (
    <View style={{ flex: 1, backgroundColor: useOption('splash_color') }}>
      <PlovistaRemoteImage name="SPLASH_IMAGE" resizeMode="contain" style={{ width, height }} />
    </View>
  );
}
