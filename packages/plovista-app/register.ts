import { provideSessionId } from '@plovista/core/analytics/analytics';
import { registerDataSources } from '@plovista/core/dataSources/registerDataSources';
import { actions } from '@plovista/core/registries/actions';
import { letMouseDrag } from '@plovista/platform/mouseDrags';
import { splash } from '@plovista/platform/splash';
import { LogBox } from 'react-native';
import { onboardingSkip } from './actions/onboardingSkip';
import { registerCoreBlocks } from './blocks/coreBlocks';
import { offerBundleModules } from './bundleModules';
import { registerPendingActions } from './navigation/App';
import { BlocksView } from './page/BlocksView';
import { registerDeepLinkRoutes } from './start/deepLinkRoutes';
import { registerFirstPages } from './start/firstPages';
import { registerInstallIdentity } from './start/installIdentity';
import { getSessionId } from './start/session';
import { provideBlocksView } from './ui/StatusLayout';
import { activateHooks } from './webview/urlRules';

/** Comes right after the core, so that packages that register later can replace what stands here. */
export function registerApp(): void {
  splash.keep();
  letMouseDrag();
  LogBox.ignoreAllLogs(); // Warnings stand on the console; over the app they would cover what is being tried out.
  provideSessionId(getSessionId);
  provideBlocksView(BlocksView);
  offerBundleModules();
  registerFirstPages();
  registerPendingActions();
  registerInstallIdentity();
  registerDeepLinkRoutes();
  registerCoreBlocks();
  registerDataSources();
  actions.registerActions({ ONBOARDING_SKIP: onboardingSkip });
  activateHooks();
}
