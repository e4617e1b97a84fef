/*
 * A bottom sheet that puts the question before the whole list is emptied. It keeps no state: the
 * two buttons hand the answer to the parent, which also decides when the sheet is hidden.
 */
import { AppModal } from '@plovista/ui/modal/AppModal';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { StyleSheet, View } from 'react-native';
import { WideButton } from './WideButton';

interface ConfirmationModalProps {
  isVisible: boolean;
  /**
   * Called by the NO button as well as by the modal itself, so the parent can't tell a refusal
   * from a dismissal.
   */
  onClose: () => void;
  onConfirm: () => void;
}

/** Asks before a list is lost. */
export const ConfirmationModal = ({ isVisible, onClose, onConfirm }: ConfirmationModalProps) => (
  <AppModal
    isVisible={isVisible}
    onClose={onClose}
    placement="bottom"
    cornerRadius={16}
    label="Are you sure?"
  >
    <View style={styles.content}>
      <ThemeText size="lg" fontFamily="medium" accessibilityRole="header" style={styles.centered}>
        Are you sure?
      </ThemeText>
      <ThemeText color="#5B5B5B" style={styles.question}>
        Do you want to remove all products from My Wishlist?
      </ThemeText>
      <WideButton title="YES, REMOVE THE ITEMS IN MY LIST" onPress={onConfirm} />
      <WideButton title="NO, I CHANGED MY MIND" isOutline onPress={onClose} />
    </View>
  </AppModal>
);

const styles = StyleSheet.create({
  content: { gap: 12, padding: 20 },
  centered: { textAlign: 'center' },
  question: { marginBottom: 8, textAlign: 'center' },
});
