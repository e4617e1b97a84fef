import { Button } from '@plovista/ui/base/button/Button';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { buttonIcon } from '../buttonIcon';

export interface SheetButton {
  label?: string;
  icon: string;
  onPress: () => void;
}

export interface SheetBarLook {
  /** Larger buttons with square corners and a line around them. */
  largeType?: unknown;
  noIcon?: unknown;
  /** The bar stands at the bottom of its page. */
  bottomPlacement?: unknown;
}

/** The buttons that open the sheets, equally wide. */
export function SheetBar({ buttons, look = {} }: { buttons: SheetButton[]; look?: SheetBarLook }) {
  const { color } = usePvThemeState();
  const { largeType, noIcon, bottomPlacement } = look;
  const buttonLook = largeType
    ? { baseSize: true, outline: true, status: bottomPlacement ? 'light' : 'dark' }
    : { small: true, status: 'white' };
  const line = bottomPlacement ? styles.atBottom : [styles.atTop, { borderColor: color.light }];
  return (
    <View style={[styles.bar, line]}>
      {buttons.map(({ label, icon, onPress }, index) => (
        <Fragment key={icon}>
          {index > 0 && !largeType && <View style={[styles.divider, { backgroundColor: color.light }]} />}
          <Button
            {...buttonLook}
            accessoryLeft={noIcon ? undefined : buttonIcon(icon, color.dark, 18)}
            onPress={onPress}
            wholeContainerStyle={[styles.button, largeType ? styles.square : null]}
          >
            {label}
          </Button>
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', backgroundColor: '#FFFFFF' },
  atTop: { borderBottomWidth: 1 },
  atBottom: { borderTopWidth: 1, borderColor: '#DDDDDD' },
  button: { flex: 1 },
  square: { borderRadius: 0 },
  divider: { width: 1 },
});
