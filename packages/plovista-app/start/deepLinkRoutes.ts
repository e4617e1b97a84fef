import { type RouteInput, routes } from '@plovista/core/registries/routes';
import { NavigationAction } from '@plovista/core/services/navigationActions';
import type { ActionRecord } from '@plovista/core/types';
import { handleAction } from '../actions/handleAction';
import { markFromOutside } from '../webview/trust';

const text = (value: unknown) => (value === undefined ? undefined : String(value));

const actions: Record<string, (input: RouteInput) => ActionRecord> = {
  '/plovista/home': () => NavigationAction.openHome(),
  // Whoever sends a link chooses the page, so that page may not run the app's actions.
  '/plovista/webview': ({ query }) => markFromOutside(NavigationAction.openWebview({ url: text(query.url) })),
  '/plovista/copy-clipboard': ({ query }) => NavigationAction.copyToClipboard({ text: text(query.text) }),
  '/plovista/in-app-page/:pageId': ({ params }) => NavigationAction.openInAppPage({ pageId: params.pageId }),
  '/plovista/___plovista-developer___page': () => NavigationAction.openPlovistaDeveloperPage(),
  '/plovista/___plovista-deeplink-tester___page': ({ query }) =>
    NavigationAction.openPlovistaDeeplinkTestPage({ rawUrl: text(query.rawUrl) }),
};

/** The platform's own links, by path. */
export function registerDeepLinkRoutes(): void {
  for (const [pattern, buildAction] of Object.entries(actions)) {
    routes.registerRoute(pattern, (input) => handleAction(buildAction(input)));
  }
}
