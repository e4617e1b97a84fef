import type { ImageSourcePropType } from 'react-native';

/** The images that ship with the app, by the name that screens ask for them with. */
export const images: Record<string, ImageSourcePropType> = {
  APP_TITLE_IMAGE: require('./files/APP_TITLE_IMAGE.png'),
  DELETE_ACCOUNT_WARNING: require('./files/DELETE_ACCOUNT_WARNING.png'),
  DRAWER_HEADER: require('./files/DRAWER_HEADER.png'),
  LOGIN_LOGO: require('./files/LOGIN_LOGO.png'),
  SPLASH_IMAGE: require('./files/SPLASH_IMAGE.png'),
  newversionavailable: require('./files/newversionavailable.png'),
};
