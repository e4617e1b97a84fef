import { ExpandableTextBlock as ThemeTextBlock } from '@plovista/ui/content/ExpandableTextBlock';
import type { ComponentProps } from 'react';
import { BlockCard } from '../../cards/BlockCard';

/** HTML in a section card. */
export const ExpandableTextBlock = (props: ComponentProps<typeof ThemeTextBlock>) => (
  <ThemeTextBlock {...props} Card={BlockCard} />
);
