import { actions } from '@plovista/core/registries/actions';
import { pages } from '@plovista/core/registries/pages';
import { registerPlugin } from '@plovista/core/registries/plugins';
import { builtInPlugins } from './builtInPlugins';
import { builtInPluginsBase } from './builtInPluginsBase';
import { cmCommerceActions, cmCommercePages } from './cm-commerce/cmCommerce';
import { loginUserViaFacebook } from './facebook-login/loginUserViaFacebook';
import { firebaseCrashlytics } from './firebase-crashlytics/firebaseCrashlytics';
import { loginUserViaGoogle } from './google-login/loginUserViaGoogle';
import { instaFeedActions } from './insta-feed/instaFeed';
import { plovistaUiLib } from './plovista-ui-lib/plovistaUiLib';

declare module '@plovista/core/hooks/points' {
  interface Actions {
    LOGIN_USER_VIA_GOOGLE: object;
    LOGIN_USER_VIA_FACEBOOK: object;
  }
}

/** Makes the compiled-in plug-ins known. The remote configuration names those that become active. */
export function registerPlugins(): void {
  for (const plugin of [...builtInPluginsBase, ...builtInPlugins]) registerPlugin(plugin);
  // Pages may name its block, whether or not the configuration names the plug-in.
  plovistaUiLib.activate({ id: plovistaUiLib.id, settings: {} });
  // Pages offer these logins by themselves too.
  actions.registerActions({
    LOGIN_USER_VIA_GOOGLE: loginUserViaGoogle,
    LOGIN_USER_VIA_FACEBOOK: loginUserViaFacebook,
  });
  // A shop's own pages may lead to these, too.
  actions.registerActions({ ...cmCommerceActions, ...instaFeedActions });
  pages.registerPages(cmCommercePages);
  // A crash before the configuration has come is worth a report too.
  firebaseCrashlytics.activate();
}
