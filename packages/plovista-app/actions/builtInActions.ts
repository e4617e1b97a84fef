/*
 * Maps the names of the app's own actions to handlers, and holds the short handlers among them.
 * `handleAction` gives this table to the registry, looks the name up in what comes back and calls
 * the handler with the action and its `deps`. Handlers that start another action do so through
 * `deps.handleAction`; importing it would close a circle, since that module imports this table.
 * Handlers that wait for the platform deal with its failures themselves, while a sequence lets
 * them through. The one shared state is the dispatcher for REDUX_DISPATCH, which has to be set
 * before that action has any effect.
 */
import { logError } from '@plovista/core/log/developerLog';
import { type ListAttribute, toList } from '@plovista/core/template/toList';
import type {
  ActionHandler,
  ActionRecord,
  ActionTable,
  DataSourceRecord,
  GivenAction,
  InAppPageRecord,
} from '@plovista/core/types';
import { showAlert } from '@plovista/platform/alert';
import { copyText } from '@plovista/platform/clipboard';
import { type BrowserSessionResult, openBrowserSession } from '@plovista/platform/inAppBrowser';
import { openUrl } from '@plovista/platform/links';
import { shareLink } from '@plovista/platform/share';
import { DrawerActions } from '@react-navigation/native';
import {
  dispatchNav,
  isInFront,
  pop,
  popToTop,
  push,
  replace,
  resetToHome,
  toggleDrawer,
} from '../navigation/navigationRef';
import { focusAgain } from '../screens/useOnFocus';
import { navigateScreen, navigateScreenWhenKnown } from './navigateScreen';
import {
  openInAppPage,
  openInAppPageModal,
  openLegacyInAppPage,
  openWebView,
  type PagePlace,
  type WebPageLook,
} from './openInAppPage';

/**
 * Types alone, merged into the shared `Actions` interface. `ActionHandler<'OPEN_URL'>` and its
 * like take the shape of their action from here, so an entry and its handler have to change
 * together.
 */
declare module '@plovista/core/hooks/points' {
  interface Actions {
    OPEN_URL: Address;
    OPEN_INAPP_PAGE: PageChoice;
    OPEN_INAPP_PAGE_MODAL: PageChoice;
    OPEN_IN_APP_PAGE: { params: { id: unknown } };
    OPEN_WEBVIEW: WebPage;
    OPEN_IN_WEBVIEW: WebPage;
    OPEN_IN_WEB_VIEW: WebPage;
    OPEN_EMAIL: object;
    SHARE_ITEM: { params: { url?: unknown; message?: unknown } };
    /** `ifInFront`: only while the page that asks for it is in front. */
    GO_BACK: { params?: { ifInFront?: unknown } };
    OPEN_BOTTOM_SHEET: PageChoice;
    OPEN_IN_MODAL: PageChoice;
    REDUX_DISPATCH: object;
    GO_TO_HOME: object;
    OPEN_DRAWER: object;
    CLOSE_DRAWER: object;
    TOGGLE_DRAWER: object;
    OPEN_HOME: Screen;
    RESET: object;
    OPEN_INAPP_BROWSER: {
      params: {
        url: string;
        deeplinkUrl?: string;
        deeplinkFunction?: (result: BrowserSessionResult) => void;
      };
    };
    OPEN_CUSTOM_SCREEN: Screen & { params: { screenName: string } };
    MULTIPLE_ACTIONS: { params: { actions: ListAttribute<ActionRecord | null> } };
    NAVIGATE_SCREEN: { params: unknown };
    /** Waits for a screen that is not there yet, a second each time, when `retry` says so. */
    NAVIGATE_SCREEN_V2: { params: unknown; retry?: boolean; maxRetry?: number | string };
    COPY_TO_CLIPBOARD: { text: string } | { params: { text: unknown } };
    OPEN_SWIPE_NAVIGATOR: Screen;
    OPEN_DEEPLINK_URL: Address;
  }
}

/**
 * An address stands on the action itself or in `params`, there as `value` or `url`. Which one wins
 * is up to the handler: OPEN_URL looks into `params` first, while the web view prefers the
 * action's own `url`.
 */
type Address = { url: string } | { params: { url: unknown } | { value: unknown } };
type Screen = { params?: { replacePage?: unknown } };
type WebPage = (Address | { params: { html: unknown } }) & WebPageLook;
/**
 * A page is named by its id, described by a data source or brought along whole; `PagePlace` adds
 * where it opens.
 */
type PageChoice = PagePlace &
  (
    | { pageId: string }
    | { params: { pageId: unknown } | { dataSource: DataSourceRecord } }
    | { inAppPage: InAppPageRecord }
  );

type ReducerDispatch = (params: unknown) => void;

/**
 * One for the whole app, so the last one set wins. Until then REDUX_DISPATCH does nothing and
 * gives undefined.
 */
let reducerDispatch: ReducerDispatch | undefined;

/** Sets what REDUX_DISPATCH calls. */
export function setreducerDispatch(dispatch: ReducerDispatch): void {
  reducerDispatch = dispatch;
}

/**
 * Actions can come from JSON, where a value may have another type than the declared one. Missing
 * and null become empty text instead of the words "undefined" and "null", while 0 and false stay,
 * as "0" and "false".
 */
const text = (value: unknown): string => (value === undefined || value === null ? '' : String(value));

/** Pushes a screen that reads everything else from the action itself. */
const openScreen = (screen: string, action: GivenAction<'OPEN_HOME'>) =>
  (action.params?.replacePage ? replace : push)(screen, { action });

const openExternalUrl: ActionHandler<'OPEN_URL'> = async ({ url, params }) => {
  try {
    await openUrl(text(params ? (params.value ?? params.url) : url));
  } catch (error) {
    logError(error);
  }
};

const shareItem: ActionHandler<'SHARE_ITEM'> = async ({ params = {} }) => {
  const url = text(params.url);
  try {
    // The address goes out twice, at the end of the message and as a field of its own.
    await shareLink({ message: `${text(params.message)}  ${url}`, url });
  } catch (error) {
    showAlert('', error instanceof Error ? error.message : text(error));
  }
};

const copyToClipboard: ActionHandler<'COPY_TO_CLIPBOARD'> = async (action, { handleAction }) => {
  // The check below runs on the text, not on the value, so a 0 is still copied, as "0". Without
  // any text, nothing is copied and no message shows.
  const copied = text(action.params?.text ?? action.text);
  if (!copied) return;
  // SHOW_MESSAGE is not in the table below, so its handler has to be registered elsewhere; without
  // one, `handleAction` logs that and shows nothing.
  const show = (title: string) => handleAction({ action: 'SHOW_MESSAGE', params: { title } });
  try {
    await copyText(copied);
    await show(action.title ?? 'Copied to clipboard');
  } catch {
    await show('Something went wrong');
  }
};

const openInAppBrowser: ActionHandler<'OPEN_INAPP_BROWSER'> = async ({ params = {} }) => {
  const { url, deeplinkUrl, deeplinkFunction } = params;
  try {
    const result = await openBrowserSession(text(url), deeplinkUrl ? text(deeplinkUrl) : undefined);
    // The callback runs only if the session ended with an address and the action had named one to
    // come back to. An action out of JSON cannot carry a function, hence the check of its type.
    if (result.url && deeplinkUrl && typeof deeplinkFunction === 'function') {
      deeplinkFunction(result);
    }
  } catch (error) {
    logError('inAppBrowser not available', error);
  }
};

/** Turns the address that an action carries into the action it stands for, and runs that. */
export const openDeepLinkURL: ActionHandler<'OPEN_DEEPLINK_URL'> = ({ url, params }, { handleAction }) =>
  handleAction({ action: 'HANDLE_DEEPLINK_URL', params: { url: text(params?.url ?? url) } });

const goBack: ActionHandler<'GO_BACK'> = ({ params }, { navigationRoute }) => {
  // Stays undefined unless the action asks for `ifInFront` and the caller's `deps` bring a route.
  // The screen in front is then closed, whichever it is.
  const page = params?.ifInFront ? navigationRoute?.key : undefined;
  if (!page || isInFront(page)) pop();
  // Its shopper went back before the work was done, to a screen that may show what it changed.
  else focusAgain();
};

/** One after another; a failure stops the rest and reaches the caller. Holes in the list are none. */
const runMultipleActions: ActionHandler<'MULTIPLE_ACTIONS'> = async ({ params }, deps) => {
  const { actions } = params ?? {};
  if (typeof actions !== 'object') return;
  const found = toList(actions).filter((action) => action !== null);
  // The same `deps` go to each action, so a GO_BACK with `ifInFront` at the end of a list still
  // knows which page asked for it.
  for (const action of found) await deps.handleAction(action, deps);
};

/**
 * The actions that the app itself brings. Whoever registers one of these names on "plovista-actions" replaces the
 * handler here.
 */
export const builtInActions: ActionTable = {
  OPEN_URL: openExternalUrl,
  OPEN_INAPP_PAGE: openInAppPage,
  OPEN_INAPP_PAGE_MODAL: openInAppPageModal,
  OPEN_IN_APP_PAGE: openLegacyInAppPage,
  OPEN_WEBVIEW: openWebView,
  OPEN_IN_WEBVIEW: openWebView,
  OPEN_IN_WEB_VIEW: openWebView,
  OPEN_EMAIL: () => undefined,
  SHARE_ITEM: shareItem,
  GO_BACK: goBack,
  OPEN_BOTTOM_SHEET: openInAppPageModal,
  OPEN_IN_MODAL: openInAppPageModal,
  REDUX_DISPATCH: ({ params }) => reducerDispatch?.(params),
  GO_TO_HOME: () => popToTop(),
  OPEN_DRAWER: () => dispatchNav(DrawerActions.openDrawer()),
  CLOSE_DRAWER: () => dispatchNav(DrawerActions.closeDrawer()),
  // Not a plain dispatch like the two above: with another page on top of the home screen it closes
  // the drawer instead.
  TOGGLE_DRAWER: () => toggleDrawer(),
  // The whole action travels along as the screen's `action` parameter. A truthy `replacePage` puts
  // the screen in the place of the current one instead of on top.
  OPEN_HOME: (action) => openScreen('Home', action),
  RESET: () => resetToHome(),
  OPEN_INAPP_BROWSER: openInAppBrowser,
  OPEN_CUSTOM_SCREEN: (action) => openScreen(text(action.params?.screenName), action),
  MULTIPLE_ACTIONS: runMultipleActions,
  NAVIGATE_SCREEN: navigateScreen,
  NAVIGATE_SCREEN_V2: navigateScreenWhenKnown,
  COPY_TO_CLIPBOARD: copyToClipboard,
  OPEN_SWIPE_NAVIGATOR: (action) => openScreen('SwipeNavigation', action),
  OPEN_DEEPLINK_URL: openDeepLinkURL,
};
