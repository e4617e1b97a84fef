import { loadInititalConfig } from '@plovista/core/config/appConfig';
import type { RemoteAppConfig } from '@plovista/core/types';
import { ReloadView } from '../ui/ReloadView';

/** Shown when the app could not load what it needs to start. */
export function ErrorPage({ config }: { config: RemoteAppConfig }) {
  return <ReloadView testID={config.errorType} onReload={() => void loadInititalConfig()} />;
}
