import { readOnce } from '@plovista/core/services/sharedReads';
import { useUser } from '@plovista/core/services/user';
import { useEffect } from 'react';
import { AppState } from 'react-native';
import { fetchSizora } from './profiles/fetchSizora';

/** Several of these blocks may stand on one page: they share a request. After one that has failed, the next page asks anew. */
const refresh = (customerId: unknown) =>
  readOnce({ key: `fit profiles of ${customerId}`, read: fetchSizora, isGood: Boolean });

/** Draws nothing: it keeps the customer's fit profiles fresh. Another device may have changed them meanwhile. */
export function SizoraApi(): null {
  const customerId = useUser().user?.id;

  // Whoever logs in has profiles of their own.
  useEffect(() => {
    void refresh(customerId);
    const watch = AppState.addEventListener('change', (state) => {
      if (state === 'active') void refresh(customerId);
    });
    return () => watch.remove();
  }, [customerId]);

  return null;
}
