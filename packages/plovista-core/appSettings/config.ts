import { Platform } from 'react-native';
import { darkOrLight, statusBarColor } from './appearance';
import { builtInExtensions, builtInMetadata, builtInOptions, builtInTheme } from './content';
import { images } from './images';

/** The settings that this build was made with. Templates see them as `appSettings`. */
export const appSettingsConfig = {
  ...builtInOptions,
  theme: builtInTheme,
  extensions: builtInExtensions,
  ...builtInMetadata,
  app_version_name: Platform.OS === 'ios' ? '1.7.1387' : '1.1387',
  plovistaImages: images,
  status_bar_color: statusBarColor(builtInOptions.toolbar_color),
  is_status_bar_light: darkOrLight(builtInOptions.toolbar_color) === 'light',
};

export type AppSettingsConfig = typeof appSettingsConfig;
