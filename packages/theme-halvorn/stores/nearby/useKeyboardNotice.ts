import { usePageState } from '@plovista/core/state/pageState';
import { useHasKeyboard } from '@plovista/platform/useHasKeyboard';
import { useEffect } from 'react';

declare module '@plovista/core/state/pageState' {
  interface PageState {
    isKeyboardOpen?: boolean;
  }
}

/** Tells the page of the keyboard, so that its footer leaves the little room there is to the field. */
export function useKeyboardNotice(): void {
  const isKeyboardOpen = useHasKeyboard();
  const setPageStateVar = usePageState((state) => state.setPageStateVar);
  useEffect(() => {
    setPageStateVar('isKeyboardOpen', isKeyboardOpen);
    // Nobody would tell the page once the keyboard closes.
    return () => setPageStateVar('isKeyboardOpen', false);
  }, [isKeyboardOpen, setPageStateVar]);
}
