import { logError } from '@plovista/core/log/developerLog';
import { useUser } from '@plovista/core/services/user';
import { useQuery } from '@tanstack/react-query';
import { isPincode } from '../../ui/PincodeField';
import { getBookedSlots } from './getBookedSlots';
import { getOrdersByUserId } from './getOrdersByUserId';
import { type BookedSlots, readBookedSlots, visitDates } from './visitHours';

/** What a customer has to know before he books a stylist. */
export interface VisitHours {
  dates: string[];
  /** Nothing where no stylist comes. */
  hours?: BookedSlots;
  /** Whether the customer has ordered before; nothing when the shop has not said. */
  hasOrdered?: boolean;
}

interface VisitCustomer {
  id: string;
  accessToken: string;
}

async function loadHasOrdered(accessToken: string): Promise<boolean | undefined> {
  try {
    const customer = await getOrdersByUserId(accessToken);
    return customer.orders.edges.length > 0;
  } catch (error) {
    logError('get orders error', error);
    return undefined;
  }
}

async function loadVisitHours({ id, accessToken }: VisitCustomer, pincode: string): Promise<VisitHours> {
  const hasOrdered = await loadHasOrdered(accessToken);
  const dates = visitDates();
  const [from = '', to = ''] = [dates[0], dates.at(-1)];
  try {
    const isSizingAvailable = hasOrdered === true;
    const { data } = await getBookedSlots({ pincode, from, to, isSizingAvailable, customerId: id });
    return { dates, hours: readBookedSlots(data), hasOrdered };
  } catch (error) {
    logError('bookSlots error', error);
    throw error;
  }
}

/**
 * When a stylist can come to the customer who is logged in, at a pincode. Nothing is asked before that is complete, nor
 * for a guest. Others book meanwhile, so nothing is kept for later.
 */
export function useVisitHours(pincode: string) {
  const { user, isLoggedin } = useUser();
  const customer = { id: String(user?.id ?? ''), accessToken: String(user?.accessToken ?? '') };
  const {
    data: answer,
    isLoadingError,
    isFetching,
    refetch,
  } = useQuery({
    queryKey: ['home-visit', customer.id, pincode],
    queryFn: () => loadVisitHours(customer, pincode),
    enabled: isLoggedin && isPincode(pincode),
    retry: false,
    gcTime: 0,
  });
  return {
    answer,
    isGuest: !isLoggedin,
    isLoading: isFetching,
    // The shop may have told the hours, and not who the customer is.
    hasFailed: isLoadingError || (answer?.hours !== undefined && answer.hasOrdered === undefined),
    reload: refetch,
  };
}
