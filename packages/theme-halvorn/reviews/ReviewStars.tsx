import { Stars } from '@plovista/shopify/blocks/reviews/Stars';
import { starValue } from '../product/title/rating';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';

/** An average in stars; five empty ones without it. */
export const ReviewStars = ({ average }: { average?: string | number }) => (
  <Stars
    rating={average ? starValue(average) : 0}
    size={16}
    gap={10}
    color={HvnStyleTokens.color.textOrange}
    hasHalves
  />
);
