import 'react-native-gesture-handler';
import { registerApp } from '@plovista/app/register';
import { askForFirstPages } from '@plovista/app/start/firstPages';
import { setProject } from '@plovista/core/config/appConfig';
import { registerCore } from '@plovista/core/register';
import { registerCoreTheme } from '@plovista/core-theme/register';
import { registerExtensions } from '@plovista/extensions/register';
import { loadFonts } from '@plovista/platform/fonts';
import { shop } from '@plovista/platform/shop';
import { registerPlugins } from '@plovista/plugins/register';
import { registerShopify } from '@plovista/shopify/register';
import { registerHalvorn } from '@plovista/theme-halvorn/register';
import { registerUi } from '@plovista/ui/register';
import { registerUiKit } from '@plovista/uikit/register';
import { registerRootComponent } from 'expo';
import { Root } from './Root';

registerCore();

// Asked for at once. What the answer names becomes active when everything below has been registered.
void setProject({ id: shop.projectId });

// Each package makes known what it brings. The order counts: whoever registers later replaces what has the same name.
registerApp();
registerUi();
registerShopify();
registerUiKit();
// Only builds that are tried out with the demo shop have its package in them.
if (process.env.EXPO_PUBLIC_BACKEND_URL) {
  const { registerDemo } = require('@plovista/demo/register') as typeof import('@plovista/demo/register');
  registerDemo();
}
registerPlugins();
registerCoreTheme();
registerHalvorn();
registerExtensions();

void askForFirstPages();
loadFonts();

registerRootComponent(Root);
