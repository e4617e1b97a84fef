/*
 * Shows a single visit from the blockData that the page was given, and asks no backend for it. The
 * fields are picked by name and turned into text for the rows.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { isRecord } from '@plovista/platform/isRecord';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { AppointmentDetails } from './AppointmentDetails';

const { color, spacing } = HvnStyleTokens;

/** Whoever opens the page writes them in another way than the retailer's backend. */
const statusColors = new Map<unknown, string>([
  ['Confirmed', color.confirmed],
  ['Requested', color.requested],
  ['Cancelled', color.darkOrange],
]);

/**
 * Only undefined and null count as missing, so an id of 7 becomes "7" and 0 becomes "0". orNA
 * differs: it takes 0 for missing as well, and writes NA where this leaves the value blank.
 */
const shown = (value: unknown): string | undefined =>
  value === undefined || value === null ? undefined : String(value);

/** The visit that a page was opened with. */
export function OpenedAppointment({ blockData }: BlockViewProps) {
  // Anything but a record is read as an empty one, so the five titles still show, with blank
  // values and no error.
  const { id, status, address, stylistName, contact } = isRecord(blockData) ? blockData : {};
  return (
    <View style={styles.list}>
      <AppointmentDetails title="Appointment ID" description={shown(id)} textColor="primary" />
      <AppointmentDetails
        title="Appointment Status"
        description={shown(status)}
        textColor={statusColors.get(status) ?? color.midOrange}
      />
      <AppointmentDetails title="Appointment address" description={shown(address)} />
      <AppointmentDetails title="Stylist Name" description={shown(stylistName)} />
      <AppointmentDetails title="Stylist Mobile no." description={shown(contact)} />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: spacing.md, paddingVertical: spacing.lg, paddingHorizontal: spacing.md },
});
