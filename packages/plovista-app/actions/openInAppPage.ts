import { applyFilters } from '@plovista/core/hooks/bus';
import { readRecord } from '@plovista/core/hooks/sent';
import { isFromOutside, markFromOutside } from '@plovista/core/template/outside';
import { holdsForeignTemplate } from '@plovista/core/template/shopTemplates';
import { toList } from '@plovista/core/template/toList';
import type {
  ActionCall,
  ActionHandler,
  BlockRecord,
  GivenAction,
  InAppPageRecord,
  UnknownRecord,
} from '@plovista/core/types';
import { navigate, push, replace, resetToHome } from '../navigation/navigationRef';

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'plovista-webview-extra-blocks': (
      page: Pick<InAppPageRecord, 'blocks'>,
    ) => Pick<InAppPageRecord, 'blocks'>;
  }
}

/** Where a page opens; as the next screen, when nothing is said. */
export interface PagePlace {
  openInModal?: unknown;
  params?: {
    resetNavigation?: boolean;
    isNavigateInTab?: boolean;
    isModal?: unknown;
    replacePage?: unknown;
  };
}

/** Opens the screen on which an action's page shows; the screen reads the page id from the action itself. */
function openPage(action: GivenAction<'OPEN_INAPP_PAGE'>, inModal: boolean): void {
  const { resetNavigation, isNavigateInTab, isModal, replacePage } = action.params ?? {};
  if (isNavigateInTab === true) {
    if (resetNavigation === true) resetToHome({ screen: 'TabItemBlockScreen', params: { action } });
    else navigate('TabItemBlockScreen', { action });
    return;
  }
  if (resetNavigation === true) resetToHome();
  const screen = isModal || inModal || action.openInModal ? 'BlockScreenModal' : 'BlockScreen';
  if (replacePage) replace(screen, { action });
  else push(screen, { action });
}

export const openInAppPage: ActionHandler<'OPEN_INAPP_PAGE'> = (action) => openPage(action, false);

export const openInAppPageModal: ActionHandler<'OPEN_INAPP_PAGE_MODAL'> = (action) => openPage(action, true);

const openById = (id: unknown): ActionCall<'OPEN_INAPP_PAGE'> => ({
  action: 'OPEN_INAPP_PAGE',
  params: {
    dataSource: {
      source: 'woocommerce-api',
      attributes: { transformKey: 'legacy-inapppage', methodName: 'getinAppPage', params: { id } },
    },
  },
});

/** An older form, which names the page by `id` and leaves it to a data source. */
export const openLegacyInAppPage: ActionHandler<'OPEN_IN_APP_PAGE'> = ({ params }) =>
  openPage(openById(params?.id), false);

const fillScreen = { flex: 1 };

/** What an action says of the page around a web page, and of the web view. */
export interface WebPageLook {
  backButtonIconName?: unknown;
  openInModal?: unknown;
  permissionsRequired?: unknown;
  /** A script that runs in the web page. */
  OPEN_IN_WEBVIEW_extraStyle?: unknown;
  params?: {
    title?: unknown;
    toolBarItems?: BlockRecord[];
    replacePage?: unknown;
    deniedPatterns?: unknown;
    /** More attributes of the web view. */
    attributes?: UnknownRecord;
  };
}

/**
 * The attributes of a web view, of what an action says. They are evaluated as the page is drawn, so everything stays
 * out of that but what the shop itself has written, as in the address of a menu entry.
 */
function webViewAttributes(action: GivenAction<'OPEN_WEBVIEW'>): UnknownRecord {
  const { params = {} } = action;
  const { html, deniedPatterns, attributes } = params;
  const own: UnknownRecord = {
    deniedPatterns: deniedPatterns ?? [],
    html,
    url: '',
    source: html ? 'html' : { uri: action.url ?? params.value ?? params.url },
    permissionsRequired: action.permissionsRequired ?? [],
    injectedJavaScript: action.OPEN_IN_WEBVIEW_extraStyle,
    ...readRecord(attributes),
  };
  if (isFromOutside(action) || isFromOutside(params)) return markFromOutside(own);
  const texts = Object.keys(own).filter((key) => key === 'html' || holdsForeignTemplate(own[key]));
  return { ...own, ___excludeParsing: texts };
}

/** Opens a web page, or markup that the action brings, on a page made up around a web view. */
export const openWebView: ActionHandler<'OPEN_WEBVIEW'> = (action) => {
  const { title, toolBarItems, replacePage } = action.params ?? {};
  const webView = {
    name: 'plovista/webview',
    clientId: 'open-in-webview',
    isValid: true,
    attributes: webViewAttributes(action),
  };
  const extra = applyFilters('plovista-webview-extra-blocks', {});
  const inAppPage: InAppPageRecord = {
    id: 'Web',
    status: 'active',
    title: String(title ?? action.title ?? ' '),
    toolBarItems: toList(toolBarItems),
    attributes: {
      ...(action.backButtonIconName ? { backButtonIconName: action.backButtonIconName } : {}),
      renderType: 'normal',
      rootContainerStyle: fillScreen,
      contentContainerStyle: fillScreen,
    },
    blocks: [webView, ...(extra.blocks ?? [])],
  };
  openPage(
    {
      action: 'OPEN_INAPP_PAGE',
      pageId: 'OPEN_IN_WEBVIEW',
      inAppPage,
      params: { replacePage: replacePage ?? false },
    },
    Boolean(action.openInModal),
  );
};
