import { plovistaFunctions } from '@plovista/core/functions/plovistaFunctions';
import type { AsyncFilter } from '@plovista/core/hooks/points';
import { usePageState } from '@plovista/core/state/pageState';
import { TextNotice } from '@plovista/ui/content/TextNotice';
import { useEffect, useState } from 'react';
import type { LegacyCart } from '../../data/cart/shown/legacyCart';
import { useCart } from '../../data/cart/shown/useCart';

interface Verdict {
  valid?: boolean;
  message?: string;
  disable_checkout?: unknown;
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'plovista-checkout-messages': AsyncFilter<Verdict | undefined, [about: { checkout: LegacyCart }]>;
  }
}

/** Has plug-ins check the page's cart after each change, and says why it may not check out. */
export function CartMessage() {
  const { cart } = useCart();
  const setPageStateVar = usePageState((state) => state.setPageStateVar);
  const [message, setMessage] = useState('');

  useEffect(() => {
    let isNewest = true;
    const valid: Verdict = { valid: true };
    const check = plovistaFunctions.runPlovistaFunction('plovista-checkout-messages', valid, {
      checkout: cart,
    });
    void check.then((verdict) => {
      if (!isNewest) return;
      const isValid = verdict?.valid === true;
      if (isValid) setPageStateVar('canCheckout', true);
      else if (verdict?.disable_checkout) setPageStateVar('canCheckout', false);
      setMessage(isValid ? '' : verdict?.message || 'Unable to checkout');
    });
    return () => {
      isNewest = false;
    };
  }, [cart, setPageStateVar]);

  return message ? <TextNotice attributes={{ message }} /> : null;
}
