import type { OnAction } from '@plovista/app/types';
import { withdrawMessage } from '@plovista/app/ui/shortMessage';
import { logError } from '@plovista/core/log/developerLog';
import { getUser, useUser } from '@plovista/core/services/user';
import type { StoredCustomer } from '@plovista/core/state/appStorage';
import { createValue } from '@plovista/core/state/createValue';
import { usePageStateApi } from '@plovista/core/state/pageState';
import { showFailure } from '@plovista/shopify/actions/showMessage';
import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { useLocalCart } from '@plovista/shopify/hooks/cart/storedCarts';
import { sheetDelay } from '@plovista/ui/modal/sheetDelay';
import { useState } from 'react';
import { isSavedItem } from '../../bag/savedItems';
import { isDone } from '../../bag/useAddGarment';
import { isMembershipInCart, joinMembership } from './joinMembership';

// Several buttons of a page offer the same membership, and a shopper wants one.
const joining = createValue<string | undefined>(undefined);

/** Tells shoppers apart: what one has begun does not hold up the next. A guest has no id. */
const nameOf = (user: StoredCustomer | null | undefined) => String(user?.id ?? 'guest');

const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

interface JoinOptions {
  onAction?: OnAction;
  /** The product of the page, where that is the membership. */
  product?: ProductEdge;
  refreshesBag?: boolean;
  /** How long the message waits that the membership is in the bag. */
  delay?: number;
  /** Takes the place of that message. */
  onJoined?: (result: unknown) => void | Promise<void>;
  /** What the log says of a failure. */
  failure?: string;
}

/** What a button needs that makes a member of the shopper, and whether to tell him that the membership is in the bag. */
export function useJoinMembership({
  onAction,
  product,
  refreshesBag,
  delay = sheetDelay,
  onJoined,
  failure = 'Add to cart error',
}: JoinOptions) {
  const page = usePageStateApi();
  const { cart } = useLocalCart();
  const isJoining = joining.useValue() === nameOf(useUser().user);
  const [isDoneShown, setDoneShown] = useState(false);

  const add = async (act: OnAction) => {
    const result = await joinMembership({ onAction: act, page: page.getState(), product, refreshesBag });
    if (!result) throw new Error('Nothing puts the membership into the bag');
    if (!isDone(result)) {
      await showFailure({ handleAction: act });
      return;
    }
    if (product && isSavedItem(product.node.id)) {
      act({ action: 'TOGGLE_WISHLIST', product, user: getUser() }).catch((error) =>
        logError('The membership stays on the wish list', error),
      );
    }
    if (onJoined) {
      await onJoined(result);
      return;
    }
    await wait(delay);
    setDoneShown(true);
  };

  const join = async () => {
    const joiner = nameOf(getUser());
    if (joining.get() === joiner || !onAction) return;
    withdrawMessage();
    joining.set(joiner);
    try {
      await add(onAction);
    } catch (error) {
      logError(failure, error);
      await showFailure({ handleAction: onAction });
    } finally {
      if (joining.get() === joiner) joining.set(undefined);
    }
  };

  return {
    isJoining,
    isInBag: isMembershipInCart(cart),
    join: () => void join(),
    isDoneShown,
    closeDone: () => setDoneShown(false),
  };
}

export type Joining = ReturnType<typeof useJoinMembership>;
