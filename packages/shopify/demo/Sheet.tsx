/*
 * Shows content in a panel at the bottom of the screen, over a dimmed page. The panel has a head
 * with title and close button, a scrolling middle and an optional footer. It keeps no state of its
 * own: the owner says whether it is open, and each way of closing calls the owner's close
 * function.
 */
import { BaseText } from '@plovista/app/ui/BaseText';
import { BaseTouchable } from '@plovista/app/ui/BaseTouchable';
import { Icon } from '@plovista/app/ui/Icon';
import type { ReactNode } from 'react';
import { Modal, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors, touchSize } from './look';

interface SheetProps {
  title: string;
  isOpen: boolean;
  /**
   * Has to set isOpen to false in the owner, for nothing here hides the sheet. It is called by the
   * close button, by a press beside the sheet and by the system's request, such as Android's back
   * button.
   */
  close: () => void;
  /** Stands below what scrolls. */
  footer?: ReactNode;
  children: ReactNode;
}

/** Comes up from the bottom of the screen. */
export function Sheet({ title, isOpen, close, footer, children }: SheetProps) {
  // Keeps the lowest content clear of the home indicator: an inset of 34 gives a padding of 50.
  // The backdrop comes before the sheet, so it lies beneath and catches only presses outside it.
  // It is hidden from focus and screen readers, which have the close button.
  const { bottom } = useSafeAreaInsets();
  return (
    <Modal transparent visible={isOpen} animationType="slide" onRequestClose={close} statusBarTranslucent>
      <View style={styles.screen}>
        <Pressable style={StyleSheet.absoluteFill} onPress={close} focusable={false} aria-hidden />
        <View
          style={[styles.sheet, { paddingBottom: bottom + 16 }]}
          role="dialog"
          aria-label={title}
          aria-modal
        >
          <View style={styles.head}>
            <BaseText size="xl" fontFamily="medium" color={colors.ink}>
              {title}
            </BaseText>
            <BaseTouchable accessibilityLabel="Close" onPress={close} style={styles.close}>
              <Icon name="x" size={24} color={colors.ink} />
            </BaseTouchable>
          </View>
          <ScrollView contentContainerStyle={styles.content}>{children}</ScrollView>
          {footer}
        </View>
      </View>
    </Modal>
  );
}

/**
 * The sheet grows with its content up to 85 percent of the screen, 680 of 800, and beyond that the
 * middle scrolls. On wide screens it stops at 560 and stays centred.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end', backgroundColor: 'rgba(28, 33, 48, 0.5)' },
  sheet: {
    width: '100%',
    maxWidth: 560,
    maxHeight: '85%',
    alignSelf: 'center',
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: colors.paper,
  },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: 12,
    paddingLeft: 24,
    paddingRight: 12,
  },
  close: { width: touchSize, height: touchSize, alignItems: 'center', justifyContent: 'center' },
  content: { paddingHorizontal: 24, paddingBottom: 16 },
});
