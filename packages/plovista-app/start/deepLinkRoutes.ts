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

type FindAction = (address: string) => Promise<ActionRecord | undefined>;

let findAction: FindAction = async () => undefined;

/** Only the shop knows what its addresses stand for. It hands that in once, before the first screen. */
export function provideActionForAddress(find: FindAction): void {
  findAction = find;
}

/** The action that a web address or a link into the app stands for; nothing when there is none. */
export const actionForAddress: FindAction = (address) => findAction(address);
