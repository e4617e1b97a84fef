import type { ThemeRecord } from '@plovista/core/types';
import { shop } from '@plovista/platform/shop';
import { activate } from './activate';
import { blocks } from './blocks';

/** The retailer's theme. It holds where the configuration names its id. */
export const HalvornTheme: ThemeRecord = {
  id: `custom-${shop.projectId}-hvn`,
  activate,
  blocks,
  version: '0.1.1',
};
