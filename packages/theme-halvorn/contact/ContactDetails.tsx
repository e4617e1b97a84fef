/*
 * Lists the ways to reach the retailer under a heading, with one button for each attribute that is
 * filled in. The phone number and the email are both the caption and, behind their prefix, the
 * link.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { openLink } from '@plovista/core/services/openLink';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { ContactButton } from './ContactButton';
import { ContactHeading } from './ContactHeading';

const { spacing } = HvnStyleTokens;

interface ContactDetailsAttributes {
  title?: string;
  phone_number?: string;
  email?: string;
  /**
   * A complete link, passed on as it is; its button therefore has a fixed caption.
   */
  whatsapp_url?: string;
}

/** Where the retailer is reached. */
export function ContactDetails({
  attributes: { title, phone_number, email, whatsapp_url },
}: BlockViewProps<ContactDetailsAttributes>) {
  // An empty string leaves its button out just as a missing value does.
  return (
    <View style={styles.section}>
      <ContactHeading>{title}</ContactHeading>
      {phone_number ? (
        <ContactButton text={phone_number} onPress={() => openLink(`tel:${phone_number}`)} />
      ) : null}
      {email ? <ContactButton text={email} onPress={() => openLink(`mailto:${email}`)} /> : null}
      {whatsapp_url ? <ContactButton text="WHATSAPP" onPress={() => openLink(whatsapp_url)} /> : null}
    </View>
  );
}

/**
 * The gap falls only between children that are drawn, so a missing button leaves no hole.
 */
const styles = StyleSheet.create({
  section: { gap: spacing.lg, paddingHorizontal: spacing.md, marginBottom: 56 },
});
