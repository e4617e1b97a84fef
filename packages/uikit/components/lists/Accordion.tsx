import { Accordion as ThemeAccordion } from '@plovista/ui/structure/Accordion';
import type { ComponentProps } from 'react';
import { useTextLooks } from '../../theme/useTextLooks';

/** A title that folds what is below it. Among filters it is a little smaller. */
export function Accordion({ attributes, ...props }: ComponentProps<typeof ThemeAccordion>) {
  const looks = useTextLooks({ title: ['actionTitle', 'dark'], data: ['bodyParagraph', 'dark'] });
  const size = attributes.filter ? { fontSize: 17 } : undefined;
  return (
    <ThemeAccordion
      {...props}
      attributes={{
        ...attributes,
        titleTextStyle: { ...looks.title, ...size, ...attributes.titleTextStyle },
        dataTextStyle: { ...looks.data, ...attributes.dataTextStyle },
      }}
    />
  );
}
