/*
 * Shows a booking web page in a sheet at the bottom and passes what it posts to onBook as a
 * Booking. Each navigation notes the page's address, and each message is weighed by trustOf
 * against the sender's url, the uri and that address before readBooking parses it.
 */
import { trustOf } from '@plovista/app/webview/trust';
import { AppModal } from '@plovista/ui/modal/AppModal';
import { LoadingWebView } from '@plovista/ui/webview/LoadingWebView';
import { useRef } from 'react';
import { type Booking, readBooking } from './readBooking';

interface BookingSheetProps {
  isVisible: boolean;
  onClose: () => void;
  /** Of the booking page. What other pages post that it has led to does not count. */
  uri: string;
  onBook: (booking: Booking) => void;
}

export function BookingSheet({ isVisible, onClose, uri, onBook }: BookingSheetProps) {
  // A ref, since the message handler needs the latest address but a change of it has nothing to
  // redraw.
  const address = useRef(uri);
  return (
    <AppModal
      isVisible={isVisible}
      onClose={onClose}
      placement="bottom"
      label="Appointment Time"
      swipeToClose
      gap={80}
      cornerRadius={18}
    >
      <LoadingWebView
        page={{ uri }}
        onNavigationStateChange={({ url }) => {
          address.current = url;
        }}
        onMessage={({ nativeEvent: { url, data } }) => {
          const booking =
            trustOf(url, { uri }, address.current) === 'nothing' ? undefined : readBooking(data);
          // Closing is left to the caller's onBook.
          if (booking) onBook(booking);
        }}
      />
    </AppModal>
  );
}
