import { Accordion } from '@plovista/ui/structure/Accordion';
import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';

const { color, font, getFontSize, spacing } = HvnStyleTokens;

type AccordionProps = ComponentProps<typeof Accordion>;

const text = { fontFamily: font.family.regular, lineHeight: getFontSize(21) };

const look: Partial<AccordionProps['attributes']> = {
  titleContainerStyle: { paddingHorizontal: spacing.md },
  dataContainerStyle: { paddingHorizontal: spacing.md },
  icons: ['chevron-down', 'chevron-up'],
  titleTextStyle: { ...text, fontSize: getFontSize(15), color: color.primaryBlack },
  dataTextStyle: { ...text, fontSize: getFontSize(13), color: color.lightText },
};

/** A title that folds what is below it, in the theme's look. */
export function HvnAccordion({ attributes, ...props }: AccordionProps) {
  // The title shows before there is anything below it.
  const data = attributes.data || (attributes.loading && <View />);
  return <Accordion {...props} attributes={{ ...attributes, ...look, data }} />;
}
