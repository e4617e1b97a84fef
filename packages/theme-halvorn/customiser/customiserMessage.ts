import type { UnknownRecord } from '@plovista/core/types';
import { isRecord } from '@plovista/platform/isRecord';
import { showData } from '../showData';

/** What a web view hands over when its page has posted something. */
export interface CustomiserEvent {
  nativeEvent: { data?: string; url?: string };
}

/** What the customiser page asks of the app. */
export interface CustomiserMessage {
  action: string;
  params: UnknownRecord;
}

/** The page's request; nothing for anything else that it posts. */
export function readCustomiserMessage({
  nativeEvent: { data },
}: CustomiserEvent): CustomiserMessage | undefined {
  showData(' . *** DATA APP GOT *** =', data);
  try {
    const message: unknown = JSON.parse(data ?? '');
    const asked = isRecord(message) ? message.plovistaAction : undefined;
    if (!isRecord(asked) || typeof asked.action !== 'string') return undefined;
    return { action: asked.action, params: isRecord(asked.params) ? asked.params : {} };
  } catch {
    return undefined;
  }
}
