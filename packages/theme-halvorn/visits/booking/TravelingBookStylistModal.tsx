/*
 * Ties the booking of a stylist to the page and the bag. A flag in the page state opens the first
 * sheet, whose button runs book; this changes the bag and, if that succeeds, replaces the sheet
 * with the one that confirms it. A visit that is already in the bag takes the same path: it goes
 * into the beginning of the booking and into the action that changes the bag.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { getAppState } from '@plovista/core/state/appState';
import { usePageState, usePageStateApi } from '@plovista/core/state/pageState';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import { changeBag } from '@plovista/shopify/actions/cart/changeBag';
import { readProduct } from '@plovista/shopify/data/catalogue/productRecord';
import { AppModal } from '@plovista/ui/modal/AppModal';
import { sheetDelay } from '@plovista/ui/modal/sheetDelay';
import { useState } from 'react';
import { takeOffWishList } from '../../bag/savedItems';
import { isDone } from '../../bag/useAddGarment';
import { settings } from '../../settings';
import { type CartProduct, useVisitInBag } from '../visitLine';
import { BookedSheet } from './BookedSheet';
import { BookingSheet } from './BookingSheet';
import { beginBooking, bookingAction } from './bookingState';

declare module '@plovista/core/state/pageState' {
  interface PageState {
    /** Opens the sheet in which a stylist is booked. */
    showTravelingStylistModal?: boolean;
  }
}

const untilRested = () => new Promise((done) => setTimeout(done, sheetDelay));

/** Books a stylist for a free hour at home, or moves the visit that is in the bag. */
export function TravelingBookStylistModal({
  attributes,
  blockData,
  currentAction,
  onAction,
}: BlockViewProps<{ cartProduct?: CartProduct }>) {
  const page = usePageStateApi();
  // Compared with true, so a page that has never set the flag counts as closed.
  const isOpen = usePageState((state) => state.showTravelingStylistModal === true);
  const visit = useVisitInBag(attributes.cartProduct);
  // Runs on the first render only, so later changes of the bag or of the stored pincode don't
  // overwrite what the customer has entered.
  const [booking, setBooking] = useState(() => {
    const searchedTxt: unknown = currentAction?.params?.searchedTxt;
    return beginBooking({ searchedTxt, visit, storePincode: getAppState('storePincode') });
  });
  const [isBooking, runAlone] = useSingleRun();
  const [isBooked, setBooked] = useState(false);
  const close = () => page.getState().setPageStateVar('showTravelingStylistModal', false);

  // The order of the steps matters. If the bag isn't changed, it ends there, with the sheet still
  // open and the choices kept. The wish list is touched only once the visit is in the bag.
  const book = async () => {
    const product = readProduct(blockData);
    // The block's own product goes first. The settings fill in whichever of the two ids it lacks,
    // both of them when there is no product.
    const action = bookingAction({
      ...booking,
      visit,
      productId: product?.node.id ?? settings.travelling_stylist_product_id,
      variantId: product?.node.variants?.edges[0]?.node.id ?? settings.travelling_stylist_variant_id,
    });
    if (!isDone(await changeBag(action, { onAction }))) return;
    await takeOffWishList(product, onAction);
    close();
    // Gives the first sheet sheetDelay to go before the next one is shown, so that the two modals
    // aren't swapped in the same moment.
    await untilRested();
    setBooked(true);
  };

  return (
    <>
      <AppModal
        isVisible={isOpen}
        onClose={close}
        placement="bottom"
        cornerRadius={20}
        dim={0.8}
        label="Book Home Visit"
      >
        <BookingSheet
          booking={booking}
          setBooking={setBooking}
          isEditing={visit !== undefined}
          isBusy={isBooking}
          onBook={() => void runAlone(book)}
          onClose={close}
          onAction={onAction}
        />
      </AppModal>
      <BookedSheet isVisible={isBooked} onClose={() => setBooked(false)} onAction={onAction} />
    </>
  );
}
