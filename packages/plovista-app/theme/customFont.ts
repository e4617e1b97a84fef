import { appSettings } from '@plovista/core/appSettings';

const settings = {
  regular: 'ui_kit_custom_fonts_regular_name',
  medium: 'ui_kit_custom_fonts_medium_name',
  bold: 'ui_kit_custom_fonts_bold_name',
} as const;

/** The font that the build names for a weight. */
export const customFont = (weight: keyof typeof settings, fallback: string): string =>
  appSettings.getExtensionOption('custom-font', settings[weight], fallback);
