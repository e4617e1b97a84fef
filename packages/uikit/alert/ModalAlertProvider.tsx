import { BaseText } from '@plovista/app/ui/BaseText';
import { Icon } from '@plovista/app/ui/Icon';
import { Modal, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAlertStore } from './alertStore';

/** Draws the alert that the store holds over every screen. The app mounts it once. */
export function ModalAlertProvider() {
  const { alertShown, alterDataState, hide } = useAlertStore();
  const { top, bottom } = useSafeAreaInsets();
  const { title, message, leftButton, rightButton } = alterDataState;

  return (
    <Modal transparent visible={alertShown} onRequestClose={hide} statusBarTranslucent>
      <View style={[styles.screen, { paddingTop: top, paddingBottom: bottom }]}>
        <Pressable style={styles.backdrop} onPress={hide} focusable={false} testID="alert-backdrop" />
        <View style={styles.card} role="alertdialog" aria-label={title} aria-modal>
          <View style={styles.head}>
            <BaseText size="xl" fontFamily="medium" color="#000" style={styles.title}>
              {title}
            </BaseText>
            <Pressable
              accessibilityRole="button"
              accessibilityLabel="Close"
              onPress={hide}
              style={styles.close}
            >
              <Icon name="x" size={28} color="#000" />
            </Pressable>
          </View>
          <BaseText color="#8391A1" style={styles.message}>
            {message}
          </BaseText>
          <View style={styles.buttons}>
            <Pressable accessibilityRole="button" onPress={leftButton?.leftButton} style={styles.button}>
              <BaseText fontFamily="medium" color="#000">
                {leftButton?.title}
              </BaseText>
            </Pressable>
            <Pressable
              accessibilityRole="button"
              onPress={rightButton?.rightButton}
              style={[styles.button, styles.filled]}
            >
              <BaseText fontFamily="medium" color="#fff">
                {rightButton?.title}
              </BaseText>
            </Pressable>
          </View>
        </View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  card: {
    width: '90%',
    maxWidth: 440,
    padding: 18,
    borderRadius: 18,
    overflow: 'hidden',
    backgroundColor: '#fff',
  },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { flexShrink: 1 },
  close: { minWidth: 44, minHeight: 44, padding: 6, alignItems: 'center', justifyContent: 'center' },
  message: { marginTop: 6, marginBottom: 18 },
  buttons: { flexDirection: 'row', gap: 6 },
  button: {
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
});
