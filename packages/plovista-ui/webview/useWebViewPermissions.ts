import { emitEvent } from '@plovista/core/hooks/events';
import { logError } from '@plovista/core/log/developerLog';
import { useExtensionConfig } from '@plovista/core/plugins/extensionSettings';
import { toList } from '@plovista/core/template/toList';
import { askForLocation } from '@plovista/platform/location';
import { useEffect, useEffectEvent } from 'react';
import type { WebViewAttributes } from './webViewAttributes';

declare module '@plovista/core/hooks/points' {
  interface Events {
    'ensure-permissions': (permissions: { value?: string }[], page: { url?: string }) => void;
  }
}

/**
 * The shop declares which permissions its pages may use; the view asks for those that this page needs. Tells whether the
 * page may know where the shopper is.
 */
export function useWebViewPermissions({ source, permissionsRequired }: WebViewAttributes): boolean {
  const needed = toList(permissionsRequired);
  const url = typeof source === 'object' ? source.uri : undefined;
  const ask = useEffectEvent(() => emitEvent('ensure-permissions', needed, { url }));
  const key = JSON.stringify(needed);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another page or another list is asked for anew
  useEffect(() => ask(), [key, url]);
  const declared = useExtensionConfig<{ permission?: string }[]>('app-permissions', 'permissions', []);
  const usesLocation =
    needed.some(({ value }) => value === 'location') &&
    declared.some(({ permission }) => permission === 'location');
  useEffect(() => {
    if (usesLocation)
      askForLocation().catch((error) => logError('The location could not be asked for', error));
  }, [usesLocation]);
  return usesLocation;
}
