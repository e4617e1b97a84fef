import { color, dimensions, font, fonts, spacing } from '@plovista/app/ui/pageEngineStyles';

/** The kit's design tokens. They are read at the start and shared, so nobody changes them. */
export const styles = {
  color: { ...color, danger: '#CB4141', success: '#2FA478' },
  spacing,
  font,
  fonts,
  dimensions,
};

export type Styles = typeof styles;
