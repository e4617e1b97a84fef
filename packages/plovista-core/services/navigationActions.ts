import type { ActionRecord, UnknownRecord } from '../types';

/** Builds the core navigation actions. */
export const NavigationAction = {
  openHome: (): ActionRecord => ({ action: 'GO_TO_HOME' }),

  openWebview: ({ url }: { url?: string }): ActionRecord => ({ action: 'OPEN_WEBVIEW', params: { url } }),

  copyToClipboard: ({ text }: { text?: string }): ActionRecord => ({
    action: 'COPY_TO_CLIPBOARD',
    params: { text },
  }),

  openInAppPage: ({ pageId, extraData }: { pageId?: string; extraData?: UnknownRecord }): ActionRecord => ({
    action: 'OPEN_INAPP_PAGE',
    params: { pageId, ...extraData },
  }),

  openPlovistaDeveloperPage: (): ActionRecord => ({ action: 'OPEN_PLOVISTA_DEVELOPER_PAGE' }),

  openPlovistaDeeplinkTestPage: ({ rawUrl }: { rawUrl?: string }): ActionRecord => ({
    action: 'OPEN_PLOVISTA_DEEPLINK_TEST_PAGE',
    params: { rawUrl },
  }),
};

export const MatchType = { FULL_URL: 'full-url', URL_PATH: 'url-path' } as const;
