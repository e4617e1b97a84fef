import { LoadingSkeleton } from '@plovista/app/ui/LoadingSkeleton';

/** Three tiles in outlines, while content loads. */
export const SkeletonLoading = () => <LoadingSkeleton type="tiles" />;
