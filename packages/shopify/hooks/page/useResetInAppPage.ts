import { usePageStateApi } from '@plovista/core/state/pageState';

/** Has the open page look up its description again. */
export function useResetInAppPage() {
  const pageState = usePageStateApi();
  return {
    resetInAppPage(): void {
      const { refreshInAppPage, setPageState } = pageState.getState();
      setPageState({ refreshInAppPage: !refreshInAppPage });
    },
  };
}
