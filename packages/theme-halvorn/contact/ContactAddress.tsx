/*
 * Shows two sections, each a heading over HTML from the block's attributes. A missing heading is
 * left out and missing HTML becomes an empty string, but the section keeps its padding.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnHtml } from '../ui/HvnHtml';
import { ContactHeading } from './ContactHeading';

const { color, spacing } = HvnStyleTokens;

interface ContactAddressAttributes {
  title?: string;
  /** HTML, as are the details. */
  address?: string;
  officer_title?: string;
  details?: string;
}

/**
 * Underlines the links in the details, while those in the address are only coloured. `as const`
 * keeps "underline" a literal, where a plain object would widen it to any string.
 */
const link = { a: { color: color.primary, textDecorationLine: 'underline' } } as const;
const plainLink = { a: { color: color.primary } };

/** Where the retailer has its seat, and who answers for it. */
export function ContactAddress({
  attributes: { title, address = '', officer_title, details = '' },
}: BlockViewProps<ContactAddressAttributes>) {
  return (
    <>
      <View style={[styles.section, styles.framed]}>
        <ContactHeading maxWidth="80%">{title}</ContactHeading>
        <HvnHtml html={address} tagStyles={plainLink} />
      </View>
      <View style={styles.section}>
        <ContactHeading maxWidth="80%">{officer_title}</ContactHeading>
        <HvnHtml html={details} tagStyles={link} />
      </View>
    </>
  );
}

/**
 * Only the first section is framed; its lower line also parts it from the second.
 */
const styles = StyleSheet.create({
  section: { gap: spacing.md, paddingVertical: 56, paddingHorizontal: spacing.md },
  framed: { borderTopWidth: 1, borderBottomWidth: 1, borderColor: color.brightGray },
});
