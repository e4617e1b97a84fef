/*
 * Joins the field for the pincode, the picker of hours and the button that books. The booking
 * belongs to the owner and comes in with its setter; the hours are looked up for the pincode in
 * it. Each input writes a new booking, from which the sheet is drawn again: the picker appears
 * once there are hours for a customer who has ordered, and the button once there are hours and a
 * chosen time.
 */
import type { OnAction } from '@plovista/app/types';
import type { Dispatch, SetStateAction } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { settings } from '../../settings';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnButton } from '../../ui/HvnButton';
import { TitleBar } from '../../ui/TitleBar';
import { enterPincode, type HomeVisitBookingState } from './bookingState';
import { HomeVisitBookingForm } from './HomeVisitBookingForm';
import { HomeVisitSlotPicker } from './HomeVisitSlotPicker';
import { useVisitHours } from './useVisitHours';
import { firstFreeDay, isFree, takenSlots } from './visitHours';

const { color, spacing } = HvnStyleTokens;

interface BookingSheetProps {
  /**
   * Replaced as a whole on each change. A new date leaves selectedTime out, since an hour that is
   * free on one day may be taken on another. A chosen time writes the date down with it, which
   * until then may only have been suggested.
   */
  booking: HomeVisitBookingState;
  setBooking: Dispatch<SetStateAction<HomeVisitBookingState>>;
  /** The visit is in the bag already. */
  isEditing: boolean;
  isBusy: boolean;
  /**
   * Can be pressed only while nothing is being booked and the chosen hour is free in the answer at
   * hand. If that hour turns out to be taken, the button stays in sight but is disabled.
   */
  onBook: () => void;
  onClose: () => void;
  onAction?: OnAction;
}

/** Where and when the stylist is to come. The hours are those of the pincode in the field. */
export function BookingSheet({ booking, setBooking, isEditing, isBusy, ...props }: BookingSheetProps) {
  const { searchText, selectedTime } = booking;
  const visitHours = useVisitHours(searchText);
  const { dates = [], hours, hasOrdered } = visitHours.answer ?? {};
  // Until the customer picks a date, the first free day stands in for it. It is worked out on each
  // render and not stored, so it follows the hours when the pincode changes.
  const selectedDate = booking.selectedDate ?? (hours && firstFreeDay(hours, dates)) ?? '';
  return (
    <>
      <Pressable onPress={props.onClose} accessible={false} tabIndex={-1}>
        <TitleBar title="Book Home Visit" onClose={props.onClose} isRuled />
      </Pressable>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        nestedScrollEnabled
        style={styles.body}
        contentContainerStyle={styles.content}
      >
        <HomeVisitBookingForm
          pincode={searchText}
          setPincode={(pincode) => setBooking(enterPincode(booking, pincode))}
          visitHours={visitHours}
          onAction={props.onAction}
        />
        {hours && hasOrdered && (
          <HomeVisitSlotPicker
            dates={dates}
            selected={selectedDate}
            selectedTime={selectedTime}
            onSelectDate={(date) => setBooking({ searchText, selectedDate: date })}
            onSelectTime={(time) => setBooking({ searchText, selectedDate, selectedTime: time })}
            availableSlots={hours.slots}
            bookedSlots={takenSlots(hours, selectedDate)}
          />
        )}
      </ScrollView>
      {hours && selectedTime && (
        <View style={styles.footer}>
          <HvnButton
            title={isEditing ? 'SAVE CHANGES' : `BOOK HOME VISIT @ ${settings.traveling_stylist_amount}`}
            onPress={props.onBook}
            loading={isBusy}
            disabled={isBusy || !isFree(hours, selectedDate, selectedTime)}
          />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  body: { flexGrow: 0, flexShrink: 1 },
  content: { gap: spacing.lg, padding: spacing.md, paddingBottom: spacing.lg },
  footer: { padding: spacing.md, borderTopWidth: 1, borderTopColor: color.brightGray },
});
