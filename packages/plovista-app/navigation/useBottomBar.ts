import { useAppState, useAppStateApi } from '@plovista/core/state/appState';
import { useTabBlocks } from '../tabs/useTabBlocks';

/** The app-state key that tells whether a theme's own block shows below the screens. */
export const SHOW_CUSTOM_BOTTOM_BAR = 'showCustomBottomBar';

/** Shows or hides the custom bottom block. */
export function useBottomBarVisibility() {
  const store = useAppStateApi();
  const isVisible = useAppState((state) => state[SHOW_CUSTOM_BOTTOM_BAR]);
  const getBottomBarVisibility = () => store.getState()[SHOW_CUSTOM_BOTTOM_BAR];
  return {
    isVisible,
    getBottomBarVisibility,
    setBottomBarVisibility(visible: boolean): void {
      if (getBottomBarVisibility() !== visible) store.setState({ [SHOW_CUSTOM_BOTTOM_BAR]: visible });
    },
  };
}

/** The same, and the tabs. */
export const useBottomBar = () => ({ ...useTabBlocks(), ...useBottomBarVisibility() });
