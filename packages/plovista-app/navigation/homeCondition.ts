import { appSettings } from '@plovista/core/appSettings';
import type { AppStorage } from '@plovista/core/state/appStorage';

export const hasToken = (state: AppStorage): boolean => Boolean(state.user?.accessToken);

/** Whether the shopper sees the home screen, or first the onboarding page. */
export function showsHome(state: AppStorage): boolean {
  const flag = appSettings.getExtensionOptionAsBoolean;
  if (!flag('app-settings', 'enable_onboarding_screen', false)) return true;
  if (flag('app-settings', 'app_force_login', true)) return hasToken(state);
  return state.onboardingComplete === true || hasToken(state);
}
