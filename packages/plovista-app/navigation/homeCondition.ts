import { appSettings } from '@plovista/core/appSettings';
import { isLoggedIn } from '@plovista/core/services/user';
import type { AppStorage } from '@plovista/core/state/appStorage';

/** Whether the shopper sees the home screen, or first the onboarding page. */
export function showsHome(state: AppStorage): boolean {
  const flag = appSettings.getExtensionOptionAsBoolean;
  if (!flag('app-settings', 'enable_onboarding_screen', false)) return true;
  if (flag('app-settings', 'app_force_login', true)) return isLoggedIn(state);
  return state.onboardingComplete === true || isLoggedIn(state);
}
