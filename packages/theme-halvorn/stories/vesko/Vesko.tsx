import type { BlockViewProps } from '@plovista/app/types';
import { StoryPageList } from '../StoryPageList';
import { Opening } from './Opening';
import { TailoredImages } from './TailoredImages';
import { VeskoCollection } from './VeskoCollection';
import { VeskoFooter } from './VeskoFooter';
import { VeskoStyles } from './VeskoStyles';
import { VeskoStyleVideo } from './VeskoStyleVideo';

const sections = { TailoredImages, VeskoStyles, VeskoStyleVideo, VeskoFooter, VeskoCollection };

/** A celebrity's day in the shop's clothes, which ends with those clothes. */
export const Vesko = (page: BlockViewProps) => (
  <StoryPageList page={page} Header={Opening} sections={sections} threshold={50} batch={5} endSpace={0} />
);
