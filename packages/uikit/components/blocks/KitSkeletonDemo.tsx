import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { SkeletonLoading } from '@plovista/ui/content/SkeletonLoading';

/** What shows while something loads. */
export const KitSkeletonDemo = () => (
  <>
    <SkeletonLoading />
    <PlovistaText>SkeletonPlaceholderBlocks</PlovistaText>
  </>
);
