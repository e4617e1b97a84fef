import type { BlockTable } from '@plovista/core/types';
import { AboutUs } from './aboutUs/AboutUs';
import { LuxuriousFabricsPage } from './fabrics/LuxuriousFabricsPage';
import { AboutThreadCount } from './gentlemansCut/AboutThreadCount';
import { ExploreGentlemanCut } from './gentlemansCut/ExploreGentlemanCut';
import { GentlemanFabrics } from './gentlemansCut/GentlemanFabrics';
import { HeroBanner } from './gentlemansCut/HeroBanner';
import { LuxuryCollection } from './gentlemansCut/LuxuryCollection';
import { WhatsInWeave } from './gentlemansCut/WhatsInWeave';
import { CompositionDetails } from './materials/CompositionDetails';
import { OurMillsDetails } from './materials/OurMillsDetails';
import { WeavesDetails } from './materials/WeavesDetails';
import { PersonalisedServicePage } from './service/PersonalisedServicePage';
import { ExpertTailoringAndFit } from './tailoring/ExpertTailoringAndFit';
import { Vesko } from './vesko/Vesko';

/** The brand's story. */
export const storyBlocks: BlockTable = {
  'halvorn/about-us': () => AboutUs,
  'halvorn/expert-tailoring-and-fit': () => ExpertTailoringAndFit,
  'halvorn/luxurious-fabrics': () => LuxuriousFabricsPage,
  'halvorn/personalised-service': () => PersonalisedServicePage,
  'halvorn/composition-details': () => CompositionDetails,
  'halvorn/our-mills-details': () => OurMillsDetails,
  'halvorn/weaves-details': () => WeavesDetails,
  'halvorn/gentleman-cut-hero-banner': () => HeroBanner,
  'halvorn/about-thread-count': () => AboutThreadCount,
  'halvorn/gentleman-whats-in-weave': () => WhatsInWeave,
  'halvorn/gentleman-fabrics': () => GentlemanFabrics,
  'halvorn/explore-gentleman-cut': () => ExploreGentlemanCut,
  'halvorn/gentleman-cut-luxury-collection': () => LuxuryCollection,
  'halvorn/vesko': () => Vesko,
};
