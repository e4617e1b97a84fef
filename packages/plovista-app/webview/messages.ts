import { applyFilters } from '@plovista/core/hooks/bus';
import { emitEvent } from '@plovista/core/hooks/events';
import type { ActionRecord, UnknownRecord } from '@plovista/core/types';
import type { OnAction } from '../types';
import { markFromOutside, mayRunActions, type WebViewSource } from './trust';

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

/** Android says "null" for the app's markup, but also for a page of the web that hides where it comes from. */
const hidesOrigin = (pageUrl: string | undefined, viewUrl = ''): boolean =>
  pageUrl === 'null' && /^https?:/.test(viewUrl);

/**
 * Runs the action that a web page asks for, if the page may, or else tells listeners of its message. What a page
 * hands over is marked, so that an address in it is not taken for one that the app chose.
 */
export function webViewHandleOnMessage(event: WebViewMessageEvent, options: MessageOptions): void {
  const { onAction, url, source = {} } = options;
  const { plovistaAction, ...message } = read(event.nativeEvent.data);
  const pageUrl = event.nativeEvent.url;
  const data =
    plovistaAction && !hidesOrigin(pageUrl, url) && mayRunActions(pageUrl, source)
      ? { ...message, plovistaAction: markFromOutside(plovistaAction) }
      : message;
  const result = applyFilters<UnknownRecord>('plovista-webview-message-data', data, {
    event,
    ...options,
  });
  if (result?.plovistaAction) void onAction(result.plovistaAction as ActionRecord);
  else emitEvent('plovista-webview-message', { event, data: result, url, onAction });
}
