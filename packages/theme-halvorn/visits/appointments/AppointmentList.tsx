/*
 * Shows the visits that useCustomerAppointments yields, with the bar for a chat or a call beneath
 * them. With no visits at hand, a spinner, a failure with a retry, or the word that there are none
 * takes the whole page instead.
 */
import { ListEnd } from '@plovista/app/list/ListEnd';
import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { ActivityIndicator, FlatList, StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { AppointmentCard } from './AppointmentCard';
import { AskRetailerBar } from './AskRetailerBar';
import { useCustomerAppointments } from './useCustomerAppointments';

const { color, spacing } = HvnStyleTokens;

/** The stylist's visits to a customer, and the ways to ask about them. */
export function AppointmentList({ onAction }: BlockViewProps) {
  const translate = useTranslate();
  const { data: appointments = [], isFetching, isError, refetch } = useCustomerAppointments();
  // Visits at hand go before the state of the query, so a later fetch that is running or has
  // failed doesn't take the list off the screen.
  if (appointments.length > 0) {
    return (
      <View style={styles.page}>
        <FlatList
          data={appointments}
          renderItem={({ item, index }) => <AppointmentCard item={item} index={index} />}
          keyExtractor={({ remoteOrderId }, index) => `${remoteOrderId} ${index}`}
          bounces={false}
        />
        <AskRetailerBar onAction={onAction} />
      </View>
    );
  }
  // Fetching is asked before failure, so a retry shows the spinner and not the error. That there
  // are no visits is said only when neither holds.
  return (
    <View style={[styles.page, styles.notice]}>
      {isFetching ? (
        <ActivityIndicator size="large" color={color.primaryBlack} aria-label={translate('Loading')} />
      ) : isError ? (
        <ListEnd isLoading={false} hasFailed retry={refetch} />
      ) : (
        <>
          <Icon name="calendar" size={40} color={color.textExLight} />
          <HvnText size="lg">No Appointments.</HvnText>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  notice: { alignItems: 'center', justifyContent: 'center', gap: spacing.md, padding: spacing.md },
});
