import { Dimensions, type TextStyle } from 'react-native';

// Sizes follow the window as it was when the app started.
const { height: fullHeight, width: fullWidth } = Dimensions.get('window');
const scale = fullHeight / fullWidth < 1.6 ? 1.4 : 1;

/** Texts and icons are larger on tablets. */
const getFontSize = (size: number): number => size * scale;

const scaled = <Name extends string>(sizes: Record<Name, number>): Record<Name, number> => {
  const result = { ...sizes };
  for (const name of Object.keys(sizes) as Name[]) result[name] = getFontSize(sizes[name]);
  return result;
};

const color = {
  primary: '#0066CC',
  dark: '#1B1B1B',
  demiDark: '#4F4F4F',
  grey: '#A9AEB7',
  light: '#E9EDF1',
  exLight: '#F8F6F2',
  bgTrans1: '#0000004D',
  transparent: 'transparent',
  textLight: '#7B7B7B',
  textSemiLight: '#959595',
  textExLight: '#B5B5B5',
  bgLight: '#FAFAFA',
  bgExLight: '#F3F3F3',
  bgNew: '#EDEDED',
  border1: '#D8D8D8',
  pagination1: '#CCCCCC',
  pagination2: '#151515',
  txtBackground: '#F8F8F8',
  textOrange: '#B27D14',
  brightGray: '#EAEAEA',
  borderGray: '#DADADA',
  textGray: '#444444',
  textLightGray: '#5B5B5BB2',
  lightGray: '#D0D0D0',
  confirmed: '#008000',
  requested: '#B26710',
  black: '#000000',
  white: '#FFFFFF',
  danger: '#FF3524',
  warning: '#FFC829',
  success: '#40CE66',
  lightYellow: '#F0E9E0',
  lightBlack: '#151515',
  primaryBlack: '#151515',
  lightText: '#5B5B5B',
  pink: '#E23744',
  darkOrange: '#D81820',
  lightWhite: '#EAEAEA',
  lightOrange: '#FFF3E4',
  bgBlack: '#333333',
  midOrange: '#EB7D29',
  backgroundYellow: '#FAF7F1',
  green: '#2C8D2C',
};

/** In points, the same on every window. */
const spacing = {
  nano: 4,
  mini: 6,
  small: 8,
  base: 12,
  md: 16,
  exMd: 18,
  semiLg: 20,
  lg: 24,
  xl: 32,
  xxl: 45,
  xxxl: 72,
};

const font = {
  family: {
    blackCond: 'Arimo-Bold',
    heavy: 'Arimo-Bold',
    bold: 'Arimo-Bold',
    semiBold: 'Arimo-SemiBold',
    medium: 'Arimo-Medium',
    regular: 'Arimo-Regular',
  },
  size: scaled({
    nano: 11,
    mini: 12,
    small: 13,
    base: 14,
    semi: 15,
    md: 16,
    lg: 18,
    semiLg: 20,
    xl: 24,
    xxl: 27,
    xxxl: 32,
  }),
};

const svgSize = {
  size: scaled({
    nano: 11,
    mini: 12,
    small: 13,
    semi: 15,
    md: 16,
    lg: 18,
    xl: 24,
    xxl: 27,
    xxxl: 30,
    xxxii: 35,
    xxxiii: 45,
    xxxiV: 80,
    xxxV: 170,
    xxxVi: 250,
  }),
};

/** Presets for texts. Most views put theirs together from size, family and colour. */
const fonts = {
  largeHeading: { fontSize: font.size.xxl },
  pageHeading: { fontSize: font.size.xl },
  pageSubHeading: { fontSize: font.size.md },
  h1Heading: { fontSize: font.size.lg },
  h1SubHeading: { fontSize: font.size.mini },
  actionTitle: { fontSize: font.size.lg, color: color.dark },
  bodyParagraphBold: { fontSize: font.size.semi },
  bodyParagraph: { fontSize: font.size.semi },
  bodyParagraphRegular: { fontSize: font.size.semi },
  bodySubText: { fontSize: font.size.small },
  highlighter1: { fontSize: font.size.mini },
  highlighter2: { fontSize: font.size.nano },
  buttonText: { fontSize: font.size.semi, color: color.white, fontFamily: font.family.medium },
  smallButtonText: { fontSize: font.size.small },
} satisfies Record<string, TextStyle>;

/** The theme's colours, distances, typefaces and sizes. */
export const HvnStyleTokens = {
  dimensions: { fullHeight, fullWidth },
  getFontSize,
  color,
  spacing,
  font,
  svgSize,
  fonts,
};
