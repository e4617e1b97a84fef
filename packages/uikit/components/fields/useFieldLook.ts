import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import type { FieldStyles } from '@plovista/ui/forms/BoxedField';
import { useTextLooks } from '../../theme/useTextLooks';

/** How this kit draws a boxed field, below what a page has for it. */
export function useFieldLook(custom: FieldStyles = {}) {
  const { color } = usePvThemeState();
  const { label, caption } = useTextLooks({ label: ['bodySubText'], caption: ['highlighter2'] });
  return {
    glyphColor: color.dark,
    __plovistaCustomStyles: {
      ...custom,
      floating_label_text: [label, custom.floating_label_text],
      caption_text: [caption, custom.caption_text],
    },
  };
}
