/*
 * A dialog with two faces, chosen by the login state that useUser gives: customers see their
 * e-mail and can log out, guests are offered a login. The actions themselves are left to the
 * parent through the callbacks, and so is hiding the dialog.
 */
import { useUser } from '@plovista/core/services/user';
import { AppModal } from '@plovista/ui/modal/AppModal';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { StyleSheet, View } from 'react-native';
import { WideButton } from './WideButton';

interface SaveListModalProps {
  visible: boolean;
  onClose: () => void;
  onLogin: () => void;
  onLogout: () => void;
  /**
   * Used both as the heading and as the label of the modal.
   */
  title?: string;
}

/** Tells guests that a login keeps their list, and customers whose list it is. */
export function SaveListModal({
  visible,
  onClose,
  onLogin,
  onLogout,
  title = 'Save Your List',
}: SaveListModalProps) {
  // Read by a hook, not passed in, so the dialog changes its face when the login state does. A
  // customer may have no e-mail, and then the line for it is empty.
  const { user, isLoggedin } = useUser();
  return (
    <AppModal isVisible={visible} onClose={onClose} label={title}>
      <View style={styles.card}>
        <ThemeText size="lg" fontFamily="medium" accessibilityRole="header">
          {title}
        </ThemeText>
        {isLoggedin ? (
          <>
            <ThemeText color="#5B5B5B">You are logged in as</ThemeText>
            <ThemeText>{String(user?.email ?? '')}</ThemeText>
            <WideButton title="LOG OUT" onPress={onLogout} />
            <WideButton title="CANCEL" isOutline onPress={onClose} />
          </>
        ) : (
          <>
            <ThemeText color="#5B5B5B" style={styles.text}>
              You are currently shopping anonymously. Either log in or save your wishlist items by entering
              your email address.
            </ThemeText>
            <WideButton title="LOG IN" onPress={onLogin} />
          </>
        )}
      </View>
    </AppModal>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, padding: 20, borderRadius: 12, backgroundColor: '#FFFFFF' },
  text: { marginBottom: 8, lineHeight: 20 },
});
