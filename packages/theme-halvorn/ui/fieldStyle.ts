import { lightColors } from '@plovista/app/theme/colors';
import { fieldFrame } from '@plovista/ui/inputs/fieldFrame';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';

/** The frame of what is filled in or chosen, the same as in the shop's other forms. */
export const fieldStyle = { ...fieldFrame(lightColors), paddingHorizontal: HvnStyleTokens.spacing.base };
