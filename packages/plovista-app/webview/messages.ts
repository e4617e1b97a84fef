import { applyFilters } from '@plovista/core/hooks/bus';
import { emitEvent } from '@plovista/core/hooks/events';
import { logError } from '@plovista/core/log/developerLog';
import { markFromOutside } from '@plovista/core/template/outside';
import type { ActionRecord, UnknownRecord } from '@plovista/core/types';
import type { OnAction } from '../types';
import { trustOf, type WebViewSource } from './trust';

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'plovista-webview-message-data': (
      data: UnknownRecord,
      about: MessageOptions & { event: WebViewMessageEvent },
    ) => UnknownRecord;
  }
  interface Events {
    'plovista-webview-message': (message: {
      event: WebViewMessageEvent;
      data: UnknownRecord;
      url?: string;
      onAction: OnAction;
    }) => void;
  }
}

export interface WebViewMessageEvent {
  /** `url` is the address of the page at the moment when it sent the message. */
  nativeEvent: { data?: string; url?: string };
}

export interface MessageOptions {
  onAction: OnAction;
  /** The address that the web view last told of. */
  url?: string;
  /** What the view was opened with, by which its page is trusted or not. */
  source?: WebViewSource;
  [key: string]: unknown;
}

function read(data: string | undefined): UnknownRecord {
  try {
    const message: unknown = JSON.parse(data ?? '');
    return typeof message === 'object' && message !== null ? (message as UnknownRecord) : {};
  } catch {
    return {};
  }
}

/**
 * Runs the action that a web page asks for, if the page may, or else tells listeners of its message. What a page hands
 * over is marked: its texts are no templates, and an address in it is not taken for one that the app chose.
 */
export function webViewHandleOnMessage(event: WebViewMessageEvent, options: MessageOptions): void {
  try {
    handleMessage(event, options);
  } catch (error) {
    // Phones end an app whose listener fails, and a page can send what is too deep to be walked.
    logError('The message of a web page could not be handled', error);
  }
}

function handleMessage(event: WebViewMessageEvent, options: MessageOptions): void {
  const { onAction, url, source = {} } = options;
  const { plovistaAction, ...message } = read(event.nativeEvent.data);
  const trust = trustOf(event.nativeEvent.url, source, url);
  const data =
    plovistaAction && trust !== 'nothing'
      ? {
          ...message,
          plovistaAction: markFromOutside(plovistaAction, trust === 'pages' ? 'templates' : 'none'),
        }
      : message;
  const result = applyFilters('plovista-webview-message-data', data, {
    event,
    ...options,
  });
  if (!result?.plovistaAction) {
    emitEvent('plovista-webview-message', { event, data: result, url, onAction });
    return;
  }
  // A plug-in may have made the action, of texts of the page.
  const action = result.plovistaAction as ActionRecord;
  void onAction(markFromOutside(action, trust === 'pages' ? 'templates' : 'texts'));
}
