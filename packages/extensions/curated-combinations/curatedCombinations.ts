import type { PluginRecord } from '@plovista/core/types';
import { CuratedCombinationsView } from './CuratedCombinationsView';

/** Lets pages show a picture on which the garments worn in it are marked. */
export const curatedCombinations: PluginRecord = {
  id: 'curated-combinations',
  activate() {},
  blocks: { 'curated-combinations/curated-combinations': () => CuratedCombinationsView },
};
