import type { InAppPageRecord } from '@plovista/core/types';
import { accountPages } from './accountPages';
import { bagPages } from './bagPages';
import { cataloguePages } from './cataloguePages';
import { orderPages } from './orderPages';
import { servicePages } from './servicePages';
import { storyPages } from './storyPages';

/** All pages that the theme describes, by id. */
export const described: Record<string, InAppPageRecord> = {
  ...accountPages,
  ...orderPages,
  ...cataloguePages,
  ...bagPages,
  ...servicePages,
  ...storyPages,
};

/** Pages that wait for blocks which the theme does not have yet. Until then the default page of that id shows. */
export const waiting = [
  'AboutUs',
  'ExpertTailoringAndFit',
  'LuxuriousFabrics',
  'PersonalisedService',
  'CompositionDetails',
  'OurMillsDetails',
  'WeavesDetails',
  'TheGentleManCut',
  'Vesko',
];

/** Those in force. */
export const pages = Object.fromEntries(Object.entries(described).filter(([id]) => !waiting.includes(id)));
