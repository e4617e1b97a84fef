import { emitEvent } from '@plovista/core/hooks/events';
import { useExtensionConfig } from '@plovista/core/plugins/extensionSettings';
import { toList } from '@plovista/core/template/toList';
import { useEffect, useEffectEvent } from 'react';
import type { WebViewAttributes } from './webViewAttributes';

declare module '@plovista/core/hooks/points' {
  interface Events {
    'ensure-permissions': (permissions: { value?: string }[], page: { url?: string }) => void;
  }
}

/** What a web page may use. */
interface WebPageRights {
  location: boolean;
  /** Camera and microphone. The phones' web views tell them apart no further. */
  capture: boolean;
}

const captures: unknown[] = ['camera', 'microphone', 'speechRecognition'];
const nameOf = (entry: { value?: string } | string) => (typeof entry === 'string' ? entry : entry.value);

/**
 * Tells which permissions this page needs, for the plug-in "app-permissions" to ask the phone for them. Its settings
 * declare which pages may know where the shopper is; camera and microphone go to each page that names them, also by
 * their plain names, for which the plug-in asks nothing.
 */
export function useWebViewPermissions({ source, permissionsRequired }: WebViewAttributes): WebPageRights {
  const needed = toList(permissionsRequired);
  const url = typeof source === 'object' ? source.uri : undefined;
  const ask = useEffectEvent(() => emitEvent('ensure-permissions', needed, { url }));
  const key = JSON.stringify(needed);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another page or another list is asked for anew
  useEffect(() => ask(), [key, url]);
  const declared = useExtensionConfig('app-permissions', 'permissions', []);
  return {
    location:
      needed.some(({ value }) => value === 'location') &&
      declared.some(({ permission }) => permission === 'location'),
    capture: needed.some((entry) => captures.includes(nameOf(entry))),
  };
}
