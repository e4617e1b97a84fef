import type { OnAction } from '@plovista/app/types';
import { bagMessage } from '@plovista/shopify/actions/cart/changeBag';
import { sheetDelay } from '@plovista/ui/modal/sheetDelay';
import { useEffect, useRef, useState } from 'react';

/**
 * Tells that a garment is in the bag, in a sheet that the caller draws. The shopper may have gone on, or closed the quick
 * view, before the shop has answered: then a message says it.
 */
export function useAddedNotice(onAction: OnAction | undefined) {
  const [isShown, setShown] = useState(false);
  const isHere = useRef(false);
  useEffect(() => {
    isHere.current = true;
    return () => {
      isHere.current = false;
    };
  }, []);

  const tell = (text: string) => {
    if (isHere.current) setShown(true);
    else void onAction?.(bagMessage(text));
  };
  return {
    isShown,
    tell: (text: string) => void setTimeout(() => tell(text), sheetDelay),
    hide: () => setShown(false),
  };
}
