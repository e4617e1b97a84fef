import { setCustomStyles } from '@plovista/core/template/customStyle';
import type { PluginRecord } from '@plovista/core/types';

/** Brings the style classes that blocks take by their names. */
export const advancedStyles: PluginRecord = {
  id: 'advanced-styles',
  name: 'Sdvanced-styles',
  activate: (entry) => setCustomStyles(entry?.settings?.customStyles),
};
