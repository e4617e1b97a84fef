import { useExtensionOptionAsBoolean } from '@plovista/core/appSettings';
import { useAppStorage } from '@plovista/core/state/appStorage';
import { useEffect } from 'react';
import { hasToken } from './homeCondition';
import { isOnlyScreen, popToTop, replace } from './navigationRef';

/** Where a login is forced, a shopper without one goes back to onboarding. */
export function ForceLoginWatcher({ isReady }: { isReady: boolean }): null {
  const isLoggedIn = useAppStorage(hasToken);
  const isForced = useExtensionOptionAsBoolean('app-settings', 'app_force_login', false);
  useEffect(() => {
    if (!isReady || !isForced || isLoggedIn || isOnlyScreen('OnboardingScreen')) return;
    popToTop();
    replace('OnboardingScreen', { pageId: 'Onboarding' });
  }, [isReady, isForced, isLoggedIn]);
  return null;
}
