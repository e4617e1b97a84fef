import type { ActionRecord } from '@plovista/core/types';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { paletteColor } from '@plovista/ui/base/theme/paletteColor';
import { TextNotice as ThemeNotice } from '@plovista/ui/content/TextNotice';
import { PressFrame } from '@plovista/ui/touchable/PressFrame';
import type { KitViewProps } from '@plovista/ui/types';

interface TextNoticeAttributes {
  message?: string;
  /** An entry of the palette. */
  status?: string;
  plovistaAction?: ActionRecord;
}

const paleGrounds = ['grey', 'warning'];

/** A coloured strip that says something, and leads on where it has an action. */
export function TextNotice(props: KitViewProps<TextNoticeAttributes>) {
  const { message, status = 'dark' } = props.attributes;
  const { color } = usePvThemeState();
  if (!message) return null;
  const textColor = paleGrounds.includes(status) ? color.dark : color.white;
  return (
    <PressFrame {...props}>
      <ThemeNotice attributes={{ message, color: paletteColor(color, status), textColor }} />
    </PressFrame>
  );
}
