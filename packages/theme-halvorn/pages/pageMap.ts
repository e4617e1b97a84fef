import type { InAppPageRecord } from '@plovista/core/types';
import { accountPages } from './accountPages';
import { bagPages } from './bagPages';
import { cataloguePages } from './cataloguePages';
import { orderPages } from './orderPages';
import { servicePages } from './servicePages';
import { storyPages } from './storyPages';

/** All pages that the theme describes, by id. */
export const pages: Record<string, InAppPageRecord> = {
  ...accountPages,
  ...orderPages,
  ...cataloguePages,
  ...bagPages,
  ...servicePages,
  ...storyPages,
};
