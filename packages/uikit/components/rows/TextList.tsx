import { TextList as ThemeTextList } from '@plovista/ui/rows/TextList';
import type { ComponentProps } from 'react';
import { useTextLooks } from '../../theme/useTextLooks';

/** One line of a list. */
export const TextList = (props: ComponentProps<typeof ThemeTextList>) => (
  <ThemeTextList {...props} looks={useTextLooks({ text: ['bodyParagraph', 'dark'] })} />
);
