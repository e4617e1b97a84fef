import type { BlockTable } from '@plovista/core/types';
import { Fonts } from './Fonts';
import { HvnAccordion } from './HvnAccordion';
import { HvnBreadCrumbs } from './HvnBreadCrumbs';
import { HvnButtonTab } from './HvnButtonTab';
import { HvnMediaCard } from './HvnMediaCard';
import { PageStateStyleListener } from './PageStateStyleListener';

/** Small blocks that hold or arrange others. */
export const layoutBlocks: BlockTable = {
  'halvorn/fonts': () => Fonts,
  'plovista/accordion': () => HvnAccordion,
  'plovista/bread-crumbs': () => HvnBreadCrumbs,
  'plovista/button-tab': () => HvnButtonTab,
  'plovista/media-card': () => HvnMediaCard,
  'plovista/page-state-style-listener': () => PageStateStyleListener,
};
