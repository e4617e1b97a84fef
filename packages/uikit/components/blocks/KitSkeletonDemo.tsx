import { SkeletonLoading } from '@plovista/ui/content/SkeletonLoading';
import { PlovistaText } from '../../text/PlovistaText';

/** What shows while something loads. */
export const KitSkeletonDemo = () => (
  <>
    <SkeletonLoading />
    <PlovistaText>SkeletonPlaceholderBlocks</PlovistaText>
  </>
);
