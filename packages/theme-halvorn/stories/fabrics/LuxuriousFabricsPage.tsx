import type { BlockViewProps } from '@plovista/app/types';
import { StoryPageList } from '../StoryPageList';
import { LuxuriousFabricsFooter } from './LuxuriousFabricsFooter';
import { LuxuriousFabricsHeader } from './LuxuriousFabricsHeader';
import { LuxuriousFabricsList } from './LuxuriousFabricsList';

const sections = { LuxuriousFabricsList, LuxuriousFabricsFooter };

/** What the garments are made of, with the ways to fibres, mills and weaves. */
export const LuxuriousFabricsPage = (page: BlockViewProps) => (
  <StoryPageList page={page} sections={sections} Header={LuxuriousFabricsHeader} />
);
