import { StyleSheet, View } from 'react-native';
import { CloseButton } from '../buttons/CloseButton';
import { ThemeText } from '../text/ThemeText';
import { AppTouchable } from '../touchable/AppTouchable';
import { AppModal } from './AppModal';

interface Choice {
  title?: string;
  onPress?: () => void;
}

export interface DialogCardProps {
  isVisible: boolean;
  onClose: () => void;
  title?: string;
  message?: string;
  left?: Choice;
  right?: Choice;
}

/** A question over the page with two answers. Only the cross, and a press beside the card, close it. */
export function DialogCard({ isVisible, onClose, title, message, left, right }: DialogCardProps) {
  return (
    <AppModal isVisible={isVisible} onClose={onClose} label={title}>
      <View style={styles.card}>
        <View style={styles.head}>
          <ThemeText size="xl" fontFamily="medium" style={styles.title}>
            {title}
          </ThemeText>
          <CloseButton size={28} color="#000" onPress={onClose} />
        </View>
        <ThemeText color="#8391A1" style={styles.message}>
          {message}
        </ThemeText>
        <View style={styles.choices}>
          <ChoiceButton {...left} />
          <ChoiceButton {...right} isFilled />
        </View>
      </View>
    </AppModal>
  );
}

const ChoiceButton = ({ title, onPress, isFilled = false }: Choice & { isFilled?: boolean }) => (
  <AppTouchable
    onPress={onPress}
    style={({ pressed }) => [styles.choice, isFilled && styles.filled, pressed && styles.pressed]}
  >
    <ThemeText fontFamily="medium" color={isFilled ? '#fff' : '#000'} style={styles.choiceText}>
      {title}
    </ThemeText>
  </AppTouchable>
);

const styles = StyleSheet.create({
  card: { padding: 18, borderRadius: 18, overflow: 'hidden', backgroundColor: '#fff' },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { flexShrink: 1 },
  message: { marginTop: 6, marginBottom: 18 },
  choices: { flexDirection: 'row', gap: 6 },
  choice: {
    flex: 1,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 12,
    borderWidth: 1,
    borderColor: '#000',
    borderRadius: 6,
    overflow: 'hidden',
  },
  filled: { backgroundColor: '#000000' },
  pressed: { opacity: 0.7 },
  choiceText: { textAlign: 'center' },
});
