import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps } from '@plovista/app/types';
import type { ActionRecord } from '@plovista/core/types';
import { useWindowDimensions, type ViewStyle } from 'react-native';
import { BarText } from './BarText';
import { withCount } from './withCount';

interface ToolbarButtonAttributes {
  text?: string;
  /** Shown by "WISHLIST" and "CART" alone. */
  itemCount?: number | string;
  showInBlack?: boolean;
  /** The tabs below the page lead there too, so on a narrow screen the page's title has its room. */
  isInTabs?: boolean;
  containerStyle?: ViewStyle;
  plovistaAction?: ActionRecord;
}

/** Below this width, two words leave no room for a title. */
const narrow = 300;

const counted = ['WISHLIST', 'CART'];

/** A word in the header of a page that leads somewhere. */
export function HvnToolbarButton({ attributes, onAction }: BlockViewProps<ToolbarButtonAttributes>) {
  const { text = '', itemCount, showInBlack, isInTabs, containerStyle, plovistaAction } = attributes;
  const label = useTranslate()(text);
  const { width } = useWindowDimensions();
  if (isInTabs && width < narrow) return null;
  return (
    <BarText
      color={showInBlack ? 'pagination2' : 'white'}
      onPress={() => plovistaAction && void onAction?.(plovistaAction)}
      style={containerStyle}
    >
      {counted.includes(text) ? withCount(label, itemCount) : label}
    </BarText>
  );
}
