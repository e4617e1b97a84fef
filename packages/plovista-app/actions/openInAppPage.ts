import { applyFilters } from '@plovista/core/hooks/bus';
import { isFromOutside, markFromOutside } from '@plovista/core/template/outside';
import { holdsForeignTemplate } from '@plovista/core/template/shopTemplates';
import type { ActionHandler, ActionRecord, InAppPageRecord, UnknownRecord } from '@plovista/core/types';
import { navigate, push, replace, resetToHome } from '../navigation/navigationRef';

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'plovista-webview-extra-blocks': (
      page: Pick<InAppPageRecord, 'blocks'>,
    ) => Pick<InAppPageRecord, 'blocks'>;
  }
}

/** Opens the screen on which an action's page shows; the screen reads the page id from the action itself. */
function openPage(action: ActionRecord, inModal: boolean): void {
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

export const openInAppPage: ActionHandler = (action) => openPage(action, false);

export const openInAppPageModal: ActionHandler = (action) => openPage(action, true);

/** An older form, which names the page by `id` and leaves it to a data source. */
export const openLegacyInAppPage: ActionHandler = ({ params }) =>
  openPage(
    {
      action: 'OPEN_INAPP_PAGE',
      params: {
        dataSource: {
          source: 'woocommerce-api',
          attributes: {
            transformKey: 'legacy-inapppage',
            methodName: 'getinAppPage',
            params: { id: params?.id },
          },
        },
      },
    },
    false,
  );

const fillScreen = { flex: 1 };

/**
 * The attributes of a web view, of what an action says. They are evaluated as the page is drawn, so everything stays
 * out of that but what the shop itself has written, as in the address of a menu entry.
 */
function webViewAttributes(action: ActionRecord, params: UnknownRecord): UnknownRecord {
  const { html, deniedPatterns, attributes } = params;
  const own: UnknownRecord = {
    deniedPatterns: deniedPatterns ?? [],
    html,
    url: '',
    source: html ? 'html' : { uri: action.url ?? params.value ?? params.url },
    permissionsRequired: action.permissionsRequired ?? [],
    injectedJavaScript: action.OPEN_IN_WEBVIEW_extraStyle,
    ...(attributes as object | undefined),
  };
  if (isFromOutside(action) || isFromOutside(params)) return markFromOutside(own);
  const texts = Object.keys(own).filter((key) => key === 'html' || holdsForeignTemplate(own[key]));
  return { ...own, ___excludeParsing: texts };
}

/** Opens a web page, or markup that the action brings, on a page made up around a web view. */
export const openWebView: ActionHandler = (action) => {
  const params = action.params ?? {};
  const { title, toolBarItems, replacePage } = params;
  const webView = {
    name: 'plovista/webview',
    clientId: 'open-in-webview',
    isValid: true,
    attributes: webViewAttributes(action, params),
  };
  const extra = applyFilters('plovista-webview-extra-blocks', {});
  const inAppPage: InAppPageRecord = {
    id: 'Web',
    status: 'active',
    title: String(title ?? action.title ?? ' '),
    toolBarItems: (toolBarItems ?? []) as InAppPageRecord['toolBarItems'],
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
