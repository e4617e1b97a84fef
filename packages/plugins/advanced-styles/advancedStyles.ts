import { setCustomStyles } from '@plovista/core/template/customStyle';
import type { PluginRecord } from '@plovista/core/types';

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'advanced-styles': {
      /** Style classes by their names. */
      customStyles?: Record<string, object>;
      remove_topbar_shadow?: boolean;
      custom_topbar_image_width?: string;
      custom_topbar_image_height?: string;
      drawer_header_text_color?: string;
      drawer_header_margin?: boolean;
    };
  }
}

/** Brings the style classes that blocks take by their names. */
export const advancedStyles: PluginRecord<'advanced-styles'> = {
  id: 'advanced-styles',
  name: 'Sdvanced-styles',
  activate: (entry) => setCustomStyles(entry?.settings?.customStyles),
};
