import { useQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { isPincode } from '../../ui/PincodeField';
import { useVisitHours } from '../../visits/booking/useVisitHours';
import { nearestStores } from '../directory/nearestStores';
import type { StoreMetaobject } from '../directory/storeDirectory';
import { findPlace } from '../search/searchStores';
import { estimateDelivery, scheduleMidnightRefresh } from './estimateDelivery';
import type { DeliveredGarment } from './tatRequest';
import { useStoredEstimate } from './useStoredEstimate';

async function findStoresAt(pincode: string): Promise<StoreMetaobject[]> {
  const found = await findPlace({ text: pincode });
  return found ? nearestStores(found.position.latitude, found.position.longitude) : [];
}

/** The page of a product has enough to load before that. */
const restoringDelay = 2000;

/**
 * What a pincode brings for a garment: the day on which it arrives, the stores near there, and whether a stylist comes.
 * The answers are those of the pincode in the field. The last ones are kept, and come back with their pincode.
 */
export function usePincodeCheck(garment: DeliveredGarment) {
  const [pincode, setPincode] = useState('');
  const [searched, setSearched] = useState('');
  /** Counts what the shopper has done with the field, so that nothing late gets in the way. */
  const turn = useRef(0);

  const asked = { enabled: searched !== '', retry: false, staleTime: Number.POSITIVE_INFINITY, gcTime: 0 };
  const stores = useQuery({
    ...asked,
    queryKey: ['stores-at', searched],
    queryFn: () => findStoresAt(searched),
  });
  const delivery = useQuery({
    ...asked,
    queryKey: ['delivery-estimate', garment.id, searched],
    queryFn: ({ signal }) => estimateDelivery(garment, searched, signal),
  });
  const visits = useVisitHours(searched);
  const stored = useStoredEstimate(garment);

  const isRunning = stores.isFetching || delivery.isFetching || visits.isLoading;
  const isAnswered = pincode !== '' && pincode === searched;

  const type = (text: string) => {
    turn.current += 1;
    setPincode(text);
    if (isRunning) setSearched('');
  };
  const search = (wanted: string) => {
    turn.current += 1;
    setPincode(wanted);
    if (!isPincode(wanted)) return;
    setSearched(wanted);
    if (wanted !== searched) return;
    if (stores.isError) void stores.refetch();
    if (delivery.isError) void delivery.refetch();
    if (visits.hasFailed) void visits.reload();
  };

  const lastPincode = stored?.pincode;
  const restore = useEffectEvent((last: string) => {
    if (turn.current === 0) search(last);
  });
  useEffect(() => {
    if (!lastPincode) return;
    const timer = setTimeout(() => restore(lastPincode), restoringDelay);
    return () => clearTimeout(timer);
  }, [lastPincode]);

  const refreshDaily = useEffectEvent(() => scheduleMidnightRefresh(garment, searched));
  // biome-ignore lint/correctness/useExhaustiveDependencies: another garment arrives on another day
  useEffect(() => (searched ? refreshDaily().cancel : undefined), [garment.id, searched]);

  return {
    pincode,
    type,
    search,
    /** For what takes its time before it brings a pincode: gives whether the shopper has not touched the field since. */
    startTurn() {
      turn.current += 1;
      const own = turn.current;
      return () => turn.current === own;
    },
    isAnswered,
    isRunning: isAnswered && isRunning,
    hasFailed: isAnswered && !isRunning && (stores.isError || delivery.isError || visits.hasFailed),
    message: pincode && stored?.pincode === pincode ? stored.message : undefined,
    /** Whether the retailer has no day for that pincode. */
    isUnpromised: isAnswered && !delivery.isFetching && delivery.data === null,
    stores: isAnswered ? stores.data : undefined,
    hasVisits: isAnswered && visits.answer?.hours !== undefined,
  };
}

export type PincodeCheck = ReturnType<typeof usePincodeCheck>;
