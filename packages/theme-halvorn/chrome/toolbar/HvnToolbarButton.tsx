import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps } from '@plovista/app/types';
import type { ActionRecord } from '@plovista/core/types';
import type { ViewStyle } from 'react-native';
import { BarText } from './BarText';
import { withCount } from './withCount';

interface ToolbarButtonAttributes {
  text?: string;
  /** Shown by "WISHLIST" and "CART" alone. */
  itemCount?: number | string;
  showInBlack?: boolean;
  containerStyle?: ViewStyle;
  plovistaAction?: ActionRecord;
}

const counted = ['WISHLIST', 'CART'];

/** A word in the header of a page that leads somewhere. */
export function HvnToolbarButton({ attributes, onAction }: BlockViewProps<ToolbarButtonAttributes>) {
  const { text = '', itemCount, showInBlack, containerStyle, plovistaAction } = attributes;
  const label = useTranslate()(text);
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
