import { getExtensionBuildConfig } from '@plovista/core/appSettings';
import { appConfig } from '@plovista/core/config/appConfig';
import type { RemoteAppConfig } from '@plovista/core/types';
import { splash } from '@plovista/platform/splash';
import { type ReactNode, useEffect, useState } from 'react';
import { CustomSplash } from './CustomSplash';
import { ErrorPage } from './ErrorPage';
import { isFirstScreenDue } from './firstPages';
import { NewVersionAvailable } from './NewVersionAvailable';
import { SplashScreen } from './SplashScreen';

/** A configuration that lists no plug-ins can start nothing. Loading begins before anything is drawn. */
const isUnusable = (config: RemoteAppConfig, isActive: boolean) =>
  !isActive && !config.status && !config.plugins;

/** Decides whether the shopper sees the app, or why not: it could not load, must be updated, or is still starting. */
export function StartGate({ children }: { children: ReactNode }) {
  const config = appConfig.useValue() ?? {};
  const isDue = isFirstScreenDue.useValue();
  const [timeoutPassed, setTimeoutPassed] = useState(false);
  const [isSplashHidden, setSplashHidden] = useState(false);
  const hasSplash = getExtensionBuildConfig('app-settings', 'enable_custom_splash') === true;

  let page: ReactNode;
  if (config.status === 'error' || isUnusable(config, isDue)) page = <ErrorPage config={config} />;
  else if (config.forceUpdate === true) page = <NewVersionAvailable />;
  else if (hasSplash && !(isDue && timeoutPassed)) {
    page = <CustomSplash onTimeout={() => setTimeoutPassed(true)} />;
  } else if (isSplashHidden && !isDue) {
    // The app loads again after a failure, and the phone's own splash does not come back.
    page = <SplashScreen />;
  }

  const showsPage = page !== undefined;
  useEffect(() => {
    if (!showsPage) return;
    splash.hide();
    setSplashHidden(true);
  }, [showsPage]);
  return page ?? children;
}
