import { loadInititalConfig } from '@plovista/core/config/appConfig';
import { onSecondChance } from '@plovista/core/services/secondChance';
import type { RemoteAppConfig } from '@plovista/core/types';
import { useEffect } from 'react';
import { ReloadView } from '../ui/ReloadView';

const reload = () => void loadInititalConfig();

/** Shown when the app could not load what it needs to start. */
export function ErrorPage({ config }: { config: RemoteAppConfig }) {
  useEffect(() => onSecondChance(reload), []);
  return <ReloadView testID={config.errorType} onReload={reload} />;
}
