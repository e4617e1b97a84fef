import { styles } from '@plovista/ui/base/theme/styles';

/** The design tokens for page descriptions, which are built without a theme provider above them. */
export const { color, spacing, font, fonts } = styles;

export default styles;
