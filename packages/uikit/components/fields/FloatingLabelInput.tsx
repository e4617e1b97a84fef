import { FloatingLabelInput as ThemeInput } from '@plovista/ui/forms/FloatingLabelInput';
import type { ComponentProps } from 'react';
import { useTextLooks } from '../../theme/useTextLooks';

/** An underlined field of a form, whose label rises above the text. */
export const FloatingLabelInput = (props: ComponentProps<typeof ThemeInput>) => (
  <ThemeInput {...props} looks={useTextLooks({ label: ['highlighter2'], caption: ['highlighter2'] })} />
);
