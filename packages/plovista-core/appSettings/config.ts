/*
 * Puts the build's settings into one object when the module loads, and derives the status bar's
 * values from the toolbar colour in the options. Later spreads win: build metadata replaces
 * options of the same name, and the keys written out at the end replace both.
 */
import { serviceUrl } from '@plovista/platform/endpoints';
import { Platform } from 'react-native';
import { buildMetadata } from '../../../shop/buildMetadata';
import { options } from '../../../shop/options';
import { plugins } from '../../../shop/plugins';
import { theme } from '../../../shop/theme';
import type { ExtensionSettings } from '../plugins/extensionSettings';
import type { ThemeConfig } from '../types';
import { darkOrLight, statusBarColor } from './appearance';
import type { BuildSettings } from './BuildSettings';
import { images } from './images';
import { withFilesAt } from './shopFiles';

/**
 * Theme and plug-in settings go through withFilesAt together, before they are spread into the
 * settings.
 */
const content: { theme: ThemeConfig; extensions: Partial<ExtensionSettings & BuildSettings> } = withFilesAt(
  serviceUrl('shopify'),
  { theme, extensions: plugins },
);

/** The settings that this build was made with. Templates see them as `appSettings`. */
export const appSettingsConfig = {
  ...options,
  ...content,
  ...buildMetadata,
  app_version_name: Platform.OS === 'ios' ? '1.7.1387' : '1.1387',
  plovistaImages: images,
  status_bar_color: statusBarColor(options.toolbar_color),
  is_status_bar_light: darkOrLight(options.toolbar_color) === 'light',
};

/**
 * Taken from the object itself, so a setting added there is typed without a second declaration.
 */
export type AppSettingsConfig = typeof appSettingsConfig;
