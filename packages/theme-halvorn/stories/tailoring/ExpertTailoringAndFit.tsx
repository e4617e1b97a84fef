import type { BlockViewProps } from '@plovista/app/types';
import { StoryPageList } from '../StoryPageList';
import { ExpertAndFitProcess } from './ExpertAndFitProcess';
import { Header } from './Header';
import { SizeForUnique } from './SizeForUnique';
import { TailoringStyles } from './TailoringStyles';

const sections = {
  header: Header,
  ExpertAndFitProcess,
  TailoringStyles,
  SizeForUnique,
};

/** How a shirt is made, what can be chosen of it, and why it fits. */
export const ExpertTailoringAndFit = (page: BlockViewProps) => (
  <StoryPageList page={page} sections={sections} threshold={70} batch={4} windowSize={4} />
);
