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

/**
 * Tells which permissions this page needs, for the plug-in "app-permissions" to ask the phone for them. Its settings
 * declare what the shop's pages may use. Gives whether the page may know where the shopper is.
 */
export function useWebViewPermissions({ source, permissionsRequired }: WebViewAttributes): boolean {
  const needed = toList(permissionsRequired);
  const url = typeof source === 'object' ? source.uri : undefined;
  const ask = useEffectEvent(() => emitEvent('ensure-permissions', needed, { url }));
  const key = JSON.stringify(needed);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another page or another list is asked for anew
  useEffect(() => ask(), [key, url]);
  const declared = useExtensionConfig('app-permissions', 'permissions', []);
  return (
    needed.some(({ value }) => value === 'location') &&
    declared.some(({ permission }) => permission === 'location')
  );
}
