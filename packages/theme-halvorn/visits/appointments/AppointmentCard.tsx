/*
 * Lays out one visit as a card of five rows, each a title and a value. What is missing from the
 * record is worded as NA by the helpers beside AppointmentRecord before it reaches a row. The card
 * holds no state, and its place in the list decides nothing but the background.
 */
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { AppointmentDetails } from './AppointmentDetails';
import { type AppointmentRecord, appointmentAddress, appointmentTime, orNA } from './appointmentRecord';

const { color, spacing } = HvnStyleTokens;

/**
 * Keys are matched exactly, capitals included. Any other status, a missing one too, falls to
 * midOrange in the card, as "COMPLETED" does.
 */
const statusColors = new Map<unknown, string>([
  ['CONFIRMED', color.confirmed],
  ['REQUESTED', color.requested],
  ['CANCELLED', color.darkOrange],
]);

interface AppointmentCardProps {
  item: AppointmentRecord;
  /**
   * Counts from 0, so the second, fourth and sixth cards get the tinted background.
   */
  index: number;
}

/** One visit in the list of a customer's. */
export const AppointmentCard = ({ item, index }: AppointmentCardProps) => (
  <View style={[styles.card, index % 2 === 1 && styles.odd]}>
    <AppointmentDetails
      title="Appointment ID"
      description={orNA(item.remoteOrderId)}
      textColor="primaryBlack"
    />
    <AppointmentDetails title="Appt. Date & Time" description={appointmentTime(item)} />
    <AppointmentDetails
      title="Appointment Status"
      description={orNA(item.status)}
      textColor={statusColors.get(item.status) ?? color.midOrange}
    />
    <AppointmentDetails title="Stylist Name" description={orNA(item.stylistName)} />
    <AppointmentDetails title="Address" description={appointmentAddress(item)} />
  </View>
);

const styles = StyleSheet.create({
  card: {
    gap: spacing.base,
    paddingVertical: spacing.lg,
    paddingHorizontal: spacing.md,
    backgroundColor: color.white,
  },
  odd: { backgroundColor: color.txtBackground },
});
