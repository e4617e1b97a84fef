import type { BlockViewProps } from '@plovista/app/types';
import { Accordion } from '@plovista/ui/structure/Accordion';
import type { ComponentProps } from 'react';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';

const { color, font, getFontSize, spacing } = HvnStyleTokens;

type AccordionAttributes = ComponentProps<typeof Accordion>['attributes'];

const text = { fontFamily: font.family.regular, lineHeight: getFontSize(21) };

const look: Partial<AccordionAttributes> = {
  titleContainerStyle: { paddingHorizontal: spacing.md },
  dataContainerStyle: { paddingHorizontal: spacing.md },
  icons: ['chevron-down', 'chevron-up'],
  titleTextStyle: { ...text, fontSize: getFontSize(15), color: color.primaryBlack },
  dataTextStyle: { ...text, fontSize: getFontSize(13), color: color.lightText },
};

/** A title that folds what is below it, in the theme's look. */
export const HvnAccordion = (props: BlockViewProps<AccordionAttributes>) => (
  <Accordion {...props} attributes={{ ...props.attributes, ...look }} />
);
