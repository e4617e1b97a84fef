/**
 * Settings of plug-ins that count as the build has them, by the plug-in's id: they are needed before a configuration is
 * there, or it must not change them. Whoever reads one declares it here, by declaration merging. The readers of
 * `appSettings` know these alone, and those of the configuration none of them.
 */
export interface BuildSettings {
  /** Fonts by their names in the build. */
  'custom-font': {
    ui_kit_custom_fonts_regular_name?: string;
    ui_kit_custom_fonts_medium_name?: string;
    ui_kit_custom_fonts_bold_name?: string;
  };
}
