/*
 * A bottom sheet with one entry, which reports a press through onClear. It neither empties the
 * list nor hides itself: the parent does both, and can put a question in between.
 */
import { Icon } from '@plovista/app/ui/Icon';
import { AppModal } from '@plovista/ui/modal/AppModal';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { StyleSheet } from 'react-native';

interface ClearListModalProps {
  isVisible: boolean;
  onClose: () => void;
  onClear: () => void;
}

/**
 * Shared by the icon and the words beside it, so that the entry keeps one colour.
 */
const red = '#D81820';

/** What can be done to the whole list. */
export const ClearListModal = ({ isVisible, onClose, onClear }: ClearListModalProps) => (
  <AppModal isVisible={isVisible} onClose={onClose} placement="bottom" cornerRadius={16} label="CLEAR LIST">
    <AppTouchable onPress={onClear} style={({ pressed }) => [styles.entry, pressed && styles.pressed]}>
      <Icon name="trash-2" size={20} color={red} />
      <ThemeText size="md" color={red}>
        Clear List
      </ThemeText>
    </AppTouchable>
  </AppModal>
);

const styles = StyleSheet.create({
  entry: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 72, paddingHorizontal: 20 },
  pressed: { opacity: 0.6 },
});
