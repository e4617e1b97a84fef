import { usePageState } from '@plovista/core/state/pageState';

/** The title that overrides the page's own, and its setter. */
export function usePageTitle(): [string | undefined, (title: string | undefined) => void] {
  const pageTitle = usePageState((state) => state.pageTitle);
  const setPageTitle = usePageState((state) => state.setPageTitle);
  return [pageTitle, setPageTitle];
}
