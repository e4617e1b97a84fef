import { StatusLayout } from '@plovista/app/ui/StatusLayout';
import { usePageState } from '@plovista/core/state/pageState';
import { Layout } from '@plovista/ui/layout/Layout';

/** Stands in the place of a menu that is on its way, or that could not be loaded and can be asked for once more. */
export function MenuPlaceholder() {
  const error = usePageState((state) => state.blockDataError);
  const set = usePageState((state) => state.setPageStateVar);
  if (!error) return <Layout loading />;
  return <StatusLayout error={error} onErrorRetry={() => set('refreshInAppPage', Date.now())} />;
}
