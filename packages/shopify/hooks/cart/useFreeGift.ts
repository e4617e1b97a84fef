import { plovistaFunctions } from '@plovista/core/functions/plovistaFunctions';
import type { AsyncFilter } from '@plovista/core/hooks/points';
import { logError } from '@plovista/core/log/developerLog';
import type { UnknownRecord } from '@plovista/core/types';
import { useEffect, useState } from 'react';
import type { LegacyCart } from '../../data/cart/shown/legacyCart';
import { useCart } from '../../data/cart/shown/useCart';
import type { ProductRecord } from '../../data/catalogue/productRecord';

interface FreeGifts extends UnknownRecord {
  loading: boolean;
  /** What the cart can still earn, the nearest first. */
  nextFreeGifts?: {
    conditionType?: string;
    /** How much is missing. */
    difference?: string;
    message?: string;
    product?: ProductRecord;
  }[];
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'get-free-gifts': AsyncFilter<object, [about: { cart: LegacyCart }]>;
  }
}

/** The gifts that plug-ins offer for the page's cart. The last answer stays while the cart changes. */
export function useFreeGift(): FreeGifts {
  const { cart } = useCart();
  const [gifts, setGifts] = useState<FreeGifts>({ loading: true });

  useEffect(() => {
    let isNewest = true;
    const take = (answer: object) => isNewest && setGifts({ ...answer, loading: false });
    plovistaFunctions.runPlovistaFunction('get-free-gifts', [], { cart }).then(take, (error) => {
      logError('The free gifts could not be told', error);
      take({});
    });
    return () => {
      isNewest = false;
    };
  }, [cart]);

  return gifts;
}
