import { addFilter } from '@plovista/core/hooks/bus';
import { registerTheme } from '@plovista/core/plugins/themes';
import { blocks } from '@plovista/core/registries/blocks';
import { pages } from '@plovista/core/registries/pages';
import { withKeptSheets } from './customiser/KeptSheet';
import { onboardingBlocks } from './onboarding/onboardingBlocks';
import { accountPages } from './pages/accountPages';
import { HalvornTheme } from './theme';
import { withToasts } from './toasts/ToastHost';

/** What the app has of the retailer's theme from its first moment. The rest comes when the configuration names it. */
export function registerHalvorn(): void {
  addFilter('wrap-plovista-app-component', 'theme-halvorn', (App) => withToasts(withKeptSheets(App)));
  // Shoppers may stand at the door before the configuration is there.
  const { Onboarding } = accountPages;
  if (Onboarding) pages.registerPage('Onboarding', Onboarding);
  blocks.registerBlocks(onboardingBlocks);
  registerTheme(HalvornTheme);
}
