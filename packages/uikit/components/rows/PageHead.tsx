import { PageHead as ThemePageHead } from '@plovista/ui/structure/PageHead';
import type { ComponentProps } from 'react';
import { useTextLooks } from '../../theme/useTextLooks';

/** The head of a list of products. */
export function PageHead(props: ComponentProps<typeof ThemePageHead>) {
  const looks = useTextLooks({
    title: ['actionTitle', 'dark'],
    subTitle: ['highlighter1', 'grey'],
    description: ['bodyParagraph', 'demiDark'],
  });
  return <ThemePageHead {...props} looks={looks} />;
}
