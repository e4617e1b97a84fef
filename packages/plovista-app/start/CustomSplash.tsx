import { appSettings } from '@plovista/core/appSettings';
import { applyFilters } from '@plovista/core/hooks/bus';
import { type ComponentType, useEffect, useEffectEvent, useState } from 'react';
import { SplashScreen } from './SplashScreen';

declare module '@plovista/core/hooks/points' {
  interface Filters {
    /** In milliseconds. */
    'plovista-splash-screen-timeout': (timeout: number) => number;
    'plovista-splash-screen-component': (Splash: ComponentType) => ComponentType;
  }
}

function readTimeout(): number {
  const configured = Number.parseInt(String(appSettings.getOption('splash_screen_timeout')), 10);
  return Number(applyFilters('plovista-splash-screen-timeout', configured)) || 0;
}

/** The shop's own splash, which tells when its time has passed. */
export function CustomSplash({ onTimeout }: { onTimeout: () => void }) {
  const [Splash] = useState<ComponentType>(
    () => applyFilters('plovista-splash-screen-component', SplashScreen) ?? SplashScreen,
  );
  const tell = useEffectEvent(onTimeout);
  useEffect(() => {
    const timer = setTimeout(() => tell(), readTimeout());
    return () => clearTimeout(timer);
  }, []);
  return <Splash />;
}
