import { type RouteInput, routes } from '@plovista/core/registries/routes';
import { NavigationAction } from '@plovista/core/services/navigationActions';
import { markFromOutside } from '@plovista/core/template/outside';
import type { ActionRecord } from '@plovista/core/types';
import { handleAction } from '../actions/handleAction';

const text = (value: unknown) => (value === undefined ? undefined : String(value));

const actions: Record<string, (input: RouteInput) => ActionRecord> = {
  '/plovista/home': () => NavigationAction.openHome(),
  '/plovista/webview': ({ query }) => NavigationAction.openWebview({ url: text(query.url) }),
  '/plovista/copy-clipboard': ({ query }) => NavigationAction.copyToClipboard({ text: text(query.text) }),
  '/plovista/in-app-page/:pageId': ({ params }) => NavigationAction.openInAppPage({ pageId: params.pageId }),
  '/plovista/___plovista-developer___page': () => NavigationAction.openPlovistaDeveloperPage(),
  '/plovista/___plovista-deeplink-tester___page': ({ query }) =>
    NavigationAction.openPlovistaDeeplinkTestPage({ rawUrl: text(query.rawUrl) }),
};

/** The platform's own links, by path. */
export function registerDeepLinkRoutes(): void {
  for (const [pattern, buildAction] of Object.entries(actions)) {
    // Whoever sends a link chooses what stands in it.
    routes.registerRoute(pattern, (input) => handleAction(markFromOutside(buildAction(input))));
  }
}
