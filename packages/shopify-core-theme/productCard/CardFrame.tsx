import { isOn } from '@plovista/core/switches';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import type { ProductCardAttributes } from './cardProps';

interface CardFrameProps {
  attributes: Pick<ProductCardAttributes, 'dynamicColumn' | 'numColumns' | 'gridViewListing'>;
  /** How wide it is in a strip that scrolls sideways. In a grid, a card has its share of the row. */
  stripWidth: number;
  onPress?: () => void;
  children: ReactNode;
}

function shareOf({ dynamicColumn, numColumns }: CardFrameProps['attributes']) {
  const columns = isOn(dynamicColumn) ? 1 : Number(numColumns) || 1;
  return `${100 / columns}%` as const;
}

/** The whole card opens the product. What says so to a screen reader is the `CardOpener` in it. */
export const CardFrame = ({ attributes, stripWidth, onPress, children }: CardFrameProps) => (
  <Pressable
    onPress={onPress}
    accessible={false}
    tabIndex={-1}
    style={
      attributes.gridViewListing
        ? [styles.inGrid, { width: shareOf(attributes) }]
        : [styles.inStrip, { width: stripWidth }]
    }
  >
    {children}
  </Pressable>
);

interface CardOpenerProps {
  /** What the card tells of its product, in the order in which it is read. */
  label: unknown[];
  onPress?: () => void;
  children: ReactNode;
}

export const CardOpener = ({ label, onPress, children }: CardOpenerProps) => (
  <AppTouchable
    onPress={onPress}
    accessibilityLabel={label.filter(Boolean).join(', ')}
    style={({ pressed }) => pressed && styles.pressed}
  >
    {children}
  </AppTouchable>
);

const styles = StyleSheet.create({
  inGrid: { paddingHorizontal: 6, paddingBottom: 20 },
  inStrip: { marginStart: 12, paddingBottom: 12 },
  pressed: { opacity: 0.8 },
});
