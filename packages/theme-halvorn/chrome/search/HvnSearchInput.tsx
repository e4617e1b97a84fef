import { SearchBar, type SearchBarProps } from '@plovista/ui/inputs/SearchBar';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';

const { color, font, fonts } = HvnStyleTokens;

/** The field that one searches with, in the theme's look. */
export const HvnSearchInput = (props: Omit<SearchBarProps, 'fieldStyle' | 'textStyle'>) => (
  <SearchBar {...props} fieldStyle={field} textStyle={text} />
);

const field = { backgroundColor: color.light };
const text = {
  ...fonts.bodyParagraph,
  fontSize: font.size.base,
  fontFamily: font.family.regular,
  color: color.dark,
};
