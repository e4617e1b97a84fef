import { registerTheme } from '@plovista/core/plugins/themes';
import { HalvornTheme } from './theme';

/** What the app has of the retailer's theme from its first moment. The rest comes when the configuration names it. */
export function registerHalvorn(): void {
  registerTheme(HalvornTheme);
}
