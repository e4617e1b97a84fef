/*
 * Gives StoryPageList the page and a fixed map from section names to the components that draw
 * them.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { StoryPageList } from '../StoryPageList';
import { ExpertTailoring } from './ExpertTailoring';
import { Footer } from './Footer';
import { LuxuriousFabrics } from './LuxuriousFabrics';
import { Marque } from './Marque';
import { PersonalisedService } from './PersonalisedService';
import { WearYourConfidence } from './WearYourConfidence';

/**
 * Marque leaves room at its lower end for the picture that Footer pulls up by the same amount, so
 * Footer has to follow it directly.
 */
const sections = {
  wearYourConfidence: WearYourConfidence,
  expertTailoring: ExpertTailoring,
  luxuriousFabrics: LuxuriousFabrics,
  personalisedService: PersonalisedService,
  marque: Marque,
  footer: Footer,
};

/** The brand's story, with the ways to its chapters and to the stores. */
export const AboutUs = (page: BlockViewProps) => <StoryPageList page={page} sections={sections} />;
