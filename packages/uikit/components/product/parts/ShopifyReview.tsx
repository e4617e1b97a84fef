import { ReviewStrip } from '@plovista/core-theme/reviews/ReviewStrip';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import type { ComponentProps } from 'react';

/** A product's rating in one line, with the number of its reviews in the kit's colour. */
export const ShopifyReview = (props: ComponentProps<typeof ReviewStrip>) => (
  <ReviewStrip countColor={usePvThemeState().color.primary} {...props} />
);
