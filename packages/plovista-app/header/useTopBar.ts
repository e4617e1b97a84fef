import { useAppState, useAppStateApi } from '@plovista/core/state/appState';

/** The app-state key that shows the app's own bar above the pages. */
export const SHOW_CUSTOM_TOP_BAR = 'showCustomTopBar';

export function useTopBar() {
  const appState = useAppStateApi();
  const isVisible = useAppState((state) => Boolean(state[SHOW_CUSTOM_TOP_BAR]));
  const getTopBarVisibility = () => Boolean(appState.getState()[SHOW_CUSTOM_TOP_BAR]);
  const setTopBarVisibility = (visible: boolean) => {
    if (visible !== getTopBarVisibility()) appState.setState({ [SHOW_CUSTOM_TOP_BAR]: visible });
  };
  return { isVisible, getTopBarVisibility, setTopBarVisibility };
}
