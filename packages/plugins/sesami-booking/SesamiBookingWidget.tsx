/*
 * Renders a row for products tagged sesami-service, with a button that opens the booking sheet or,
 * once a time is chosen, that time and a button to remove it. A booking travels from BookingSheet
 * into book, which writes its properties into the page state and keeps it in local state. That
 * local copy is what tells the next call which keys to take out again. Removal goes the same way,
 * with an empty booking.
 */
import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { useExtensionConfig } from '@plovista/core/plugins/extensionSettings';
import { usePageStateApi } from '@plovista/core/state/pageState';
import { type ListAttribute, toList } from '@plovista/core/template/toList';
import { serviceUrl } from '@plovista/platform/endpoints';
import { isRecord } from '@plovista/platform/isRecord';
import { numericId } from '@plovista/shopify/data/format/shopifyId';
import { Button } from '@plovista/ui/buttons/Button';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { hitArea } from '@plovista/ui/touchable/hitArea';
import omit from 'lodash/omit';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BookingSheet } from './BookingSheet';
import type { Booking } from './readBooking';

interface BookableService {
  productId?: string;
  variantId?: string;
  tags?: ListAttribute<string>;
}

/** What each of the ways into the bag takes a line's properties from. */
const lineProperties = ['productAttributes', '_lineItemAttributes'];

/**
 * Serves both as the first state and as the booking that book is given on removal, so that
 * clearing needs no path of its own.
 */
const none: Booking = { properties: {} };

/** Lets the shopper choose a time for a service, which then goes into the bag with it. */
export function SesamiBookingWidget({ attributes }: BlockViewProps<BookableService>) {
  const { productId, variantId, tags } = attributes;
  const shopId = useExtensionConfig('sesami-booking', 'shopId', '');
  const pageState = usePageStateApi();
  const translate = useTranslate();
  const [booking, setBooking] = useState(none);
  const [isOpen, setOpen] = useState(false);
  // This return stands below the hooks because React needs them to run in the same order on each
  // render, also when the tags change.
  if (!toList(tags).includes('sesami-service')) return null;

  const book = (next: Booking) => {
    // Read before setBooking replaces it: these are the keys the last booking wrote, such as Date
    // and Time. Without them, a new booking that lacks one of these keys would leave the old value
    // in the bag.
    const former = Object.keys(booking.properties);
    pageState.getState().setState((draft) => {
      for (const key of lineProperties) {
        // Properties from elsewhere survive: { Hem, Date, Time } without the former Date and Time
        // is { Hem }. A record that is not there yet starts out empty.
        const others = isRecord(draft[key]) ? omit(draft[key], former) : {};
        draft[key] = { ...others, ...next.properties };
      }
    });
    setBooking(next);
    setOpen(false);
  };

  const query = new URLSearchParams({
    shopId,
    productId: numericId(productId),
    variantId: numericId(variantId),
  });
  // The sheet is rendered beside either state and isOpen alone shows it. The time on screen loses
  // its first colon, so "8 Jan Time 10:30" reads "8 Jan Time 10 30", while the bag keeps "10:30".
  return (
    <View style={styles.row}>
      <ThemeText fontFamily="medium">Appointment Time</ThemeText>
      {booking.time ? (
        <View style={styles.chosen}>
          <ThemeText style={styles.time}>{booking.time.replace(':', ' ')}</ThemeText>
          <AppTouchable
            accessibilityLabel={translate('Remove')}
            hitSlop={hitArea(18, 18)}
            onPress={() => book(none)}
          >
            <Icon name="x" size={18} color="#1B1B1B" />
          </AppTouchable>
        </View>
      ) : (
        <Button title="Pick a time" size="sm" color="#1B1B1B" onPress={() => setOpen(true)} />
      )}
      <BookingSheet
        isVisible={isOpen}
        onClose={() => setOpen(false)}
        uri={`${serviceUrl('pages')}/shopify/sesami/?${query}`}
        onBook={book}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    padding: 12,
    backgroundColor: '#FFFFFF',
  },
  chosen: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  time: { flexShrink: 1 },
});
