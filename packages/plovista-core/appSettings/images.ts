import type { ImageSourcePropType } from 'react-native';

/** The default images of the settings. Screens take theirs by name from the files package. */
export const images: Record<string, ImageSourcePropType> = {
  drawerHeaderImage: require('./files/images/drawerheader.png'),
  splashImage: require('./files/images/splashscreen.png'),
  loginLogo: require('./files/images/loginlogo.png'),
  newVersionImage: require('./files/images/newversionavailable.png'),
  topBarImage: require('./files/images/topbarlogo.png'),
};
