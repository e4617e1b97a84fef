import { allStored } from '@plovista/core/state/persist';
import { restartApp } from '@plovista/platform/restart';
import { splash } from '@plovista/platform/splash';
import { useEffect } from 'react';
import { ReloadView } from '../ui/ReloadView';

/** Stands in the place of the whole app when it could not be drawn. */
export function AppFailure() {
  useEffect(() => splash.hide(), []);
  return <ReloadView onReload={() => void allStored().then(restartApp)} />;
}
