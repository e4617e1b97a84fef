/*
 * A form for sending the list by e-mail. The three fields live in this component's state, and the
 * recipient's address is checked on each render, which steers both the error below the field and
 * the button. A press on the button hands the fields to onShare; sending and closing are up to the
 * parent.
 */
import { emailForm } from '@plovista/shopify/data/format/emailForm';
import { CloseButton } from '@plovista/ui/buttons/CloseButton';
import { Input } from '@plovista/ui/inputs/Input';
import { AppModal } from '@plovista/ui/modal/AppModal';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { WideButton } from './WideButton';

export interface ShareDetails {
  senderName: string;
  recipientEmail: string;
  message: string;
}

interface ShareListModalProps {
  isVisible: boolean;
  onClose: () => void;
  onShare: (details: ShareDetails) => void;
  /** The customer's own name. */
  name?: string;
}

/** Asks whom the list is to be sent to. What was typed is still there the next time. */
export function ShareListModal({ isVisible, onClose, onShare, name = '' }: ShareListModalProps) {
  // The name is only the starting value. If the prop changes while the component stays mounted,
  // the field keeps what it has.
  const [senderName, setSenderName] = useState(name);
  // Undefined means that nobody has typed yet, so the empty form opens without an error. After the
  // first change it is a string, even if emptied again, and from then on the error depends on the
  // check alone.
  const [recipientEmail, setRecipientEmail] = useState<string>();
  const [message, setMessage] = useState('Hey there! Check out My Wishlist');
  const isAddress = emailForm.test(recipientEmail ?? '');
  // The button stays disabled until isAddress holds. The fallback turns the undefined of an
  // untouched field into the string that ShareDetails asks for.
  const share = () => onShare({ senderName, recipientEmail: recipientEmail ?? '', message });
  return (
    <AppModal isVisible={isVisible} onClose={onClose} label="Share List Via Email">
      <View style={styles.card}>
        <View style={styles.head}>
          <ThemeText size="lg" fontFamily="medium" accessibilityRole="header" style={styles.title}>
            Share List Via Email
          </ThemeText>
          <CloseButton onPress={onClose} />
        </View>
        <ScrollView style={styles.fields} keyboardShouldPersistTaps="handled">
          <Input
            label="Sender Name"
            placeholder="Your Name"
            autoComplete="name"
            value={senderName}
            onChange={setSenderName}
          />
          <Input
            label="Recipient's Email *"
            placeholder="friend@example.com"
            keyboardType="email-address"
            autoCapitalize="none"
            value={recipientEmail}
            onChange={setRecipientEmail}
            error={
              recipientEmail === undefined || isAddress ? undefined : 'Please enter a valid email address.'
            }
          />
          <Input
            label="Message"
            multiline
            textInputStyle={styles.message}
            value={message}
            onChange={setMessage}
          />
          <ThemeText size="sm" color="#5B5B5B">
            * - Required Fields
          </ThemeText>
        </ScrollView>
        <WideButton title="Share List" disabled={!isAddress} onPress={share} />
      </View>
    </AppModal>
  );
}

const styles = StyleSheet.create({
  card: { flexShrink: 1, gap: 16, padding: 16, borderRadius: 12, backgroundColor: '#FFFFFF' },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { flexShrink: 1 },
  fields: { flexGrow: 0, flexShrink: 1 },
  message: { height: 88, paddingVertical: 8, textAlignVertical: 'top' },
});
