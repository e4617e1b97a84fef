import { readDate } from '@plovista/core/services/readDate';
import type { ActionRecord } from '@plovista/core/types';
import type { ShopifyCartLine } from '@plovista/shopify/data/client/documents/types';
import dayjs from 'dayjs';
import { attributeOf } from '../../bag/rules/lineAttributes';
import { readPincode } from '../../ui/PincodeField';
import { dayText } from './visitHours';

/** What the shopper has entered and chosen. */
export interface HomeVisitBookingState {
  /** The pincode. */
  searchText: string;
  /** As "YYYY-MM-DD". Until there is one, the first day with a free hour counts. */
  selectedDate?: string;
  /** As the retailer writes it, such as "11:00 AM - 1:00 PM". */
  selectedTime?: string;
}

interface Beginning {
  /** The pincode that the page was opened with. */
  searchedTxt?: unknown;
  /** The visit that is to be changed. */
  visit?: Pick<ShopifyCartLine, 'attributes'>;
  /** Where the shopper looks for stores. */
  storePincode?: unknown;
}

export function beginBooking({ searchedTxt, visit, storePincode }: Beginning): HomeVisitBookingState {
  const read = (key: string) => attributeOf(visit?.attributes, key);
  const date = readDate(read('appointmentDate'));
  return {
    searchText: readPincode(searchedTxt) ?? readPincode(visit ? read('pincode') : storePincode) ?? '',
    selectedDate: date && dayText(dayjs(date)),
    selectedTime: (date && read('appointmentSlot')) || undefined,
  };
}

/** An appointment belongs to a place. Another pincode keeps it, if the stylist is free there too. */
export const enterPincode = (state: HomeVisitBookingState, searchText: string): HomeVisitBookingState =>
  searchText ? { ...state, searchText } : { searchText };

interface Booking extends HomeVisitBookingState {
  visit?: ShopifyCartLine;
  /** What is sold as a visit. */
  productId: unknown;
  variantId: unknown;
}

/** Puts the visit into the bag, or changes the one that is there. */
export function bookingAction(booking: Booking): ActionRecord {
  const { visit, productId, variantId, searchText, selectedDate = '', selectedTime = '' } = booking;
  const customAttributes = [
    { key: 'appointmentSlot', value: selectedTime },
    { key: 'appointmentDate', value: selectedDate },
    { key: 'pincode', value: searchText },
  ];
  if (!visit) {
    const product = { node: { id: productId } };
    const variant = { node: { id: variantId } };
    return { action: 'ADD_TO_CART_V2', params: { product, variant, quantity: 1, customAttributes } };
  }
  const { id: lineItemId, merchandise } = visit;
  return {
    action: 'UPDATE_CART_V2',
    params: {
      lineItemId,
      product: merchandise.product,
      variant: merchandise,
      quantity: 1,
      customAttributes: [...customAttributes, { key: '_timestamp', value: String(Date.now()) }],
    },
  };
}
