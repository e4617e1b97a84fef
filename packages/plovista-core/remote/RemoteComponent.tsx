import { type ComponentType, useEffect, useState } from 'react';
import { Button } from 'react-native';
import { useFilter } from '../hooks/drawing';
import { ErrorBoundary } from '../services/ErrorBoundary';
import type { UnknownRecord } from '../types';
import { loadBundle } from './bundles';

declare module '../hooks/points' {
  interface Filters {
    is_developer_mode_active: (isActive: boolean) => boolean;
  }
}

export interface RemoteModule {
  url?: string;
  moduleName: string;
  signature?: string;
  /** Each key is a new bundle, which is fetched and run again. */
  reloadKey: number;
}

/** What a bundle exports under a name, once it has loaded; a failed load keeps what was there before. */
export function useRemoteComponent({ url, moduleName, signature, reloadKey }: RemoteModule) {
  const [component, setComponent] = useState<ComponentType<UnknownRecord>>();
  useEffect(() => {
    let current = true;
    if (url) {
      loadBundle({ url, bundleId: `${url}_${reloadKey}`, signature, debug: true }).then((exports) => {
        const found = exports?.[moduleName] as ComponentType<UnknownRecord> | undefined;
        if (found && current) setComponent(() => found);
      });
    }
    return () => {
      current = false;
    };
  }, [url, moduleName, signature, reloadKey]);
  return component;
}

export interface RemoteComponentProps {
  url?: string;
  componentName: string;
  signature?: string;
  props?: UnknownRecord;
}

export function RemoteComponent({ url, componentName, signature, props = {} }: RemoteComponentProps) {
  const [reloadKey, setReloadKey] = useState(0);
  const Remote = useRemoteComponent({ url, moduleName: componentName, signature, reloadKey });
  const canReload = useFilter('is_developer_mode_active', false);
  return (
    <>
      <ErrorBoundary name={`The remote component ${componentName}`}>
        {Remote ? <Remote {...props} /> : null}
      </ErrorBoundary>
      {canReload ? <Button title="Reload" onPress={() => setReloadKey(reloadKey + 1)} /> : null}
    </>
  );
}
