import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomSheet } from '../modal/BottomSheet';
import { ThemeText } from '../text/ThemeText';
import { AppTouchable } from '../touchable/AppTouchable';
import { hitArea } from '../touchable/hitArea';

export { AddressCard } from './AddressCard';

export interface ChooseAddressProps {
  /** Where the order goes now. */
  currentAddress?: string;
  /** As "#RRGGBB": the bar is drawn in lighter tones of it. */
  themeColor?: string;
  /** The sheet's. */
  title?: string;
  isModalVisible?: boolean;
  setModalVisible?: (visible: boolean) => void;
  /** What the sheet holds, such as the saved addresses. */
  children?: ReactNode;
}

/** Says where an order goes, and opens the sheet to change that. */
export default function ChooseAddress({
  currentAddress,
  themeColor = '#EF6C00',
  title,
  isModalVisible = false,
  setModalVisible,
  children,
}: ChooseAddressProps) {
  return (
    <View style={styles.block}>
      <View style={[styles.bar, { borderColor: `${themeColor}33`, backgroundColor: `${themeColor}1A` }]}>
        <View style={styles.address}>
          <ThemeText size="md" fontFamily="medium">
            {currentAddress ? ['Deliver to ', currentAddress] : 'Address'}
          </ThemeText>
          {currentAddress ? (
            <ThemeText size="sm" numberOfLines={1}>
              {currentAddress}
            </ThemeText>
          ) : null}
        </View>
        <AppTouchable
          onPress={() => setModalVisible?.(!isModalVisible)}
          hitSlop={hitArea(30)}
          style={({ pressed }) => [styles.pick, { borderColor: themeColor }, pressed && styles.pressed]}
        >
          <ThemeText size="sm" fontFamily="medium" color={themeColor}>
            {currentAddress ? 'CHANGE' : 'CHOOSE ADDRESS'}
          </ThemeText>
        </AppTouchable>
      </View>
      <BottomSheet title={title} visible={isModalVisible} setVisible={setModalVisible}>
        {children}
      </BottomSheet>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { padding: 12, backgroundColor: '#FFFFFF' },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    padding: 6,
    borderWidth: 1,
    borderRadius: 8,
  },
  address: { flex: 1, alignItems: 'flex-start' },
  pick: { paddingHorizontal: 8, paddingVertical: 6, borderWidth: 1, borderRadius: 6 },
  pressed: { opacity: 0.7 },
});
