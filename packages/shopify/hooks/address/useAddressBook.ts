/*
 * Reads the addresses of the logged-in user and keeps the customer it got together with the id of
 * the user who asked. A read starts on mount, when the page's refetchCount or the user's id
 * changes, on focus, and on a second chance after a failure. All reads share one answer order, and
 * one that fails leaves the earlier book in place.
 */
import { useOnFocus } from '@plovista/app/screens/useOnFocus';
import { createAnswerOrder } from '@plovista/core/dataSources/answerOrder';
import { logError } from '@plovista/core/log/developerLog';
import { onSecondChance } from '@plovista/core/services/secondChance';
import { useUser } from '@plovista/core/services/user';
import { usePageState } from '@plovista/core/state/pageState';
import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useRef, useState } from 'react';
import { runShopifyMethod } from '../../data/requests/runShopifyMethod';
import type { SavedAddressNode } from './addressRecord';

interface Customer {
  defaultAddress?: { id: string } | null;
  addresses: { edges: { node: SavedAddressNode }[] };
}

/** The addresses of the customer who is logged in, read anew whenever they may have changed. */
export function useAddressBook() {
  const { user } = useUser();
  const refetchCount = usePageState((state) => state.refetchCount);
  const [book, setBook] = useState<{ ownerId: unknown; customer: Customer }>();
  const [isAddressLoading, setLoading] = useState(false);
  const [hasFailed, setFailed] = useState(false);
  const [follow] = useState(createAnswerOrder);
  // Counts reads under way, as they may overlap. A ref shows its new value at once, without a new
  // drawing.
  const running = useRef(0);

  async function fetchAddresses(): Promise<void> {
    if (!user?.accessToken) return;
    running.current += 1;
    setLoading(true);
    const answer = runShopifyMethod<{ customer?: Customer | null }>('customerAddressList', user);
    await follow(user.id, answer, {
      onAnswer(data) {
        // Without a customer, it tells nothing of the addresses.
        setFailed(!data?.customer);
        // The id comes from the drawing that began the read, so an answer arriving after a change
        // of user is still filed under the one who asked.
        if (data?.customer) setBook({ ownerId: user.id, customer: data.customer });
      },
      onFailure(error) {
        setFailed(true);
        logError('The addresses could not be read', error);
      },
    });
    running.current -= 1;
    // With two reads under way, the first to end leaves 1, and loading goes on until the second
    // ends.
    setLoading(running.current > 0);
  }

  const readAgain = useEffectEvent(fetchAddresses);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a change of these is what asks for the addresses.
  useEffect(() => void readAgain(), [refetchCount, user?.id]);
  useOnFocus(
    () => {
      if (running.current === 0) void fetchAddresses();
    },
    { navigation: useContext(NavigationContext) },
  );

  useEffect(() => (hasFailed ? onSecondChance(() => void readAgain()) : undefined), [hasFailed]);

  // A book read for another user counts as none, even before the new user's own answer is there.
  const customer = book?.ownerId === user?.id ? book?.customer : undefined;
  return {
    addressList: customer?.addresses.edges,
    defaultAddressID: customer?.defaultAddress?.id,
    isAddressLoading,
    /** Whether nobody knows which addresses there are. */
    isBookMissing: hasFailed && !customer,
    fetchAddresses,
  };
}
