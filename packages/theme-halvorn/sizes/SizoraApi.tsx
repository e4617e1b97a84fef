import { useUser } from '@plovista/core/services/user';
import { useEffect } from 'react';
import { AppState } from 'react-native';
import { fetchSizora } from './profiles/fetchSizora';

/** Draws nothing: it keeps the customer's fit profiles fresh. Another device may have changed them meanwhile. */
export function SizoraApi(): null {
  const customerId = useUser().user?.id;

  // biome-ignore lint/correctness/useExhaustiveDependencies: whoever logs in has profiles of their own
  useEffect(() => {
    void fetchSizora();
    const watch = AppState.addEventListener('change', (state) => {
      if (state === 'active') void fetchSizora();
    });
    return () => watch.remove();
  }, [customerId]);

  return null;
}
