import type { OnAction } from '@plovista/app/types';
import type { ListAttribute } from '@plovista/core/template/toList';
import type { ActionRecord, UnknownRecord } from '@plovista/core/types';
import type { WebViewHandle } from '@plovista/platform/webView';
import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import type { BackIcon } from './useHeaderBack';

export interface WebViewPage {
  uri?: string;
  html?: string;
  [key: string]: unknown;
}

export interface PageHistory {
  canGoBack: boolean;
  canGoForward: boolean;
  currentUrl: string;
}

export interface WebViewBackContext extends PageHistory {
  webview: WebViewHandle | null;
  onAction?: OnAction;
  navigation?: NavigationProp<ParamListBase>;
}

export type NavigationEvent = { url: string; canGoBack?: boolean; canGoForward?: boolean };

export interface WebViewAttributes extends UnknownRecord, BackIcon {
  source?: WebViewPage | string;
  preHtml?: string;
  postHtml?: string;
  redirectURL?: unknown;
  redirectAction?: ActionRecord;
  /** Takes the place of the page bridge. */
  injectedJavaScript?: string;
  /** Others write what comes to stand in the page, so it may run no actions, also where the app supplied it. */
  untrusted?: boolean;
  /** Ids of URL rules that this view does not apply. */
  deniedPatterns?: ListAttribute<string>;
  originWhitelist?: ListAttribute<string>;
  /** The first address that fits one of them leaves the screen. */
  exitFrameRegexList?: ListAttribute<string>;
  navigationFilter?: (event: NavigationEvent, onAction?: OnAction) => void;
  urlListener?: (url: string, onAction: OnAction | undefined, webview: WebViewHandle | null) => void;
  getOnBackButtonPressFunction?: (context: WebViewBackContext) => (() => unknown) | undefined;
  permissionsRequired?: ListAttribute<{ value?: string }>;
  userAgent?: string;
  height?: number | string;
  autoHeight?: unknown;
}
