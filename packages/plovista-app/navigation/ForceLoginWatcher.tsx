import { useExtensionOptionAsBoolean } from '@plovista/core/appSettings';
import { isLoggedIn } from '@plovista/core/services/user';
import { useAppStorage } from '@plovista/core/state/appStorage';
import { useEffect } from 'react';
import { isOnlyScreen, popToTop, replace } from './navigationRef';

/** Where a login is forced, a shopper without one goes back to onboarding. */
export function ForceLoginWatcher({ isReady }: { isReady: boolean }): null {
  const isGuest = !useAppStorage(isLoggedIn);
  const isForced = useExtensionOptionAsBoolean('app-settings', 'app_force_login', false);
  useEffect(() => {
    if (!isReady || !isForced || !isGuest || isOnlyScreen('OnboardingScreen')) return;
    popToTop();
    replace('OnboardingScreen', { pageId: 'Onboarding' });
  }, [isReady, isForced, isGuest]);
  return null;
}
