import { HvnStyleTokens } from '../tokens/HvnStyleTokens';

const { spacing } = HvnStyleTokens;

/** For what stands side by side in a row, and begins at the same edge as the row's title. */
export const stripAt = (edge: number) => ({ gap: spacing.base, paddingHorizontal: edge });
