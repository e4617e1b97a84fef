/*
 * Gathers colours, distances, fonts and text sizes into constants for pages and blocks. Everything
 * is worked out once, when the module is first loaded: the window is measured, the text scale
 * follows from it, and the settings are read for the fonts' line height. A later turn of the
 * screen or change of settings does not reach these values, so the settings must be in place
 * before the first import.
 */
import { appSettings } from '@plovista/core/appSettings';
import { Dimensions } from 'react-native';
import { customFont } from '../theme/customFont';

const { width, height } = Dimensions.get('window');

/** The window as it was when the app started. */
export const dimensions = { fullHeight: height, fullWidth: width };

/** Tablets and other wide screens show larger texts. */
const fontScale = height / width < 1.6 ? 1.4 : 1;

export const color = {
  primary: '#3380FF',
  dark: '#1B1B1B',
  demiDark: '#4F4F4F',
  grey: '#A9AEB7',
  light: '#E9EDF1',
  white: '#FFFFFF',
  danger: '#FF3524',
  warning: '#FFC829',
  success: '#40CE66',
};

export const spacing = { nano: 4, mini: 6, small: 8, base: 12, md: 16, lg: 24, xl: 32, xxxl: 72 };

/**
 * `semiBold` and `medium` are the same face under two names.
 */
const family = {
  regular: customFont('regular', 'NunitoSans-Regular'),
  semiBold: customFont('medium', 'NunitoSans-SemiBold'),
  medium: customFont('medium', 'NunitoSans-SemiBold'),
  bold: customFont('bold', 'NunitoSans-Bold'),
};

/**
 * A window of 768 by 1024 has a ratio of 1.33, below 1.6, so `md` becomes 22.4; at 390 by 844 it
 * stays 16. The `size` in `pageEngineStyles` is a separate scale that does not grow.
 */
const size = {
  nano: 11 * fontScale,
  mini: 12 * fontScale,
  small: 13 * fontScale,
  semi: 15 * fontScale,
  md: 16 * fontScale,
  lg: 18 * fontScale,
  xl: 24 * fontScale,
  xxl: 27 * fontScale,
};

export const font = { family, size };

/**
 * The key types let only steps and faces that exist above compile.
 */
const textStyle = (step: keyof typeof size, face: keyof typeof family) => ({
  fontSize: size[step],
  fontFamily: family[face],
});

export const fonts = {
  largeHeading: textStyle('xxl', 'bold'),
  pageHeading: textStyle('xl', 'bold'),
  pageSubHeading: textStyle('md', 'regular'),
  h1Heading: textStyle('lg', 'bold'),
  h1SubHeading: textStyle('mini', 'semiBold'),
  actionTitle: textStyle('lg', 'semiBold'),
  bodyParagraphBold: textStyle('semi', 'bold'),
  bodyParagraph: textStyle('semi', 'semiBold'),
  bodyParagraphRegular: textStyle('semi', 'regular'),
  bodySubText: textStyle('small', 'regular'),
  highlighter1: textStyle('mini', 'regular'),
  highlighter2: textStyle('nano', 'regular'),
  buttonText: textStyle('lg', 'semiBold'),
  smallButtonText: textStyle('small', 'bold'),
};

/**
 * A setting of "1.5" gives 1.5. A missing one turns into NaN, and that, like 0, becomes null, so
 * callers have a single value for no ratio.
 */
function readLineHeightRatio(): number | null {
  const group = appSettings.getExtensionOption('app-branding', 'font_family_group', {});
  return Number.parseFloat(String(group?.custom_line_height_ratio)) || null;
}

/** The design constants of pages and core blocks. */
export const pageEngineStyles = {
  dimensions,
  color,
  spacing,
  font,
  fonts,
  fontFamily: {
    regular: customFont('regular', 'SFProDisplay-Regular'),
    medium: customFont('medium', 'SFProDisplay-Medium'),
    bold: customFont('bold', 'SFProDisplay-Bold'),
  },
  size: {
    xs: 8,
    '10': 10,
    sm: 12,
    base: 14,
    md: 16,
    lg: 18,
    xl: 24,
    '2xl': 28,
    '3xl': 32,
    '4xl': 36,
  },
  lineHeightRatio: readLineHeightRatio(),
};
