import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import type { Styles } from '@plovista/ui/base/theme/styles';
import { styles as scale } from '@plovista/ui/styles';
import mapValues from 'lodash/mapValues';
import type { TextStyle } from 'react-native';

/** Without a colour, a text keeps the one that it has. */
export type Look = [category: keyof Styles['fonts'], status?: keyof Styles['color'], fontColor?: string];

/** This kit's type and colours, by name, for the texts of the views that it shares with the newer one. */
export function useTextLooks<Name extends string>(looks: Record<Name, Look>): Record<Name, TextStyle> {
  const { color, fonts } = usePvThemeState();
  return mapValues(looks, ([category, status, fontColor = status && color[status]]: Look) => {
    const type = fonts[category];
    return {
      ...type,
      ...(fontColor && { color: fontColor }),
      // The shared text has the height of a line from its own size.
      ...(scale.lineHeightRatio && { lineHeight: type.fontSize * scale.lineHeightRatio }),
    };
  });
}
