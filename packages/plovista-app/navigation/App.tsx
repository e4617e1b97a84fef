import { getExtensionBuildConfig } from '@plovista/core/appSettings';
import { applyFilters } from '@plovista/core/hooks/bus';
import { emitEvent, onEvent } from '@plovista/core/hooks/events';
import { useAppState } from '@plovista/core/state/appState';
import { holdBrowserBack, onBrowserBack } from '@plovista/platform/browserBack';
import { splash } from '@plovista/platform/splash';
import { useIsRightToLeft } from '@plovista/platform/textDirection';
import { NavigationContainer } from '@react-navigation/native';
import { type ComponentType, useEffect, useState } from 'react';
import { View } from 'react-native';
import { handleAction, takePendingActions } from '../actions/handleAction';
import { SHOW_CUSTOM_TOP_BAR } from '../header/useTopBar';
import { isFirstScreenDue } from '../start/firstPages';
import { ForceLoginWatcher } from './ForceLoginWatcher';
import { MainStack } from './MainStack';
import { isReadyRef, navigationRef } from './navigationRef';
import { SecondTapShield } from './SecondTapShield';
import { SHOW_CUSTOM_BOTTOM_BAR } from './useBottomBar';

declare module '@plovista/core/hooks/points' {
  interface Events {
    'app-loaded': () => void;
  }
  interface Filters extends Record<ViewFilter, (View: FilteredView) => FilteredView> {}
}

type ViewFilter = 'custom-top-block' | 'custom-bottom-block' | 'app-custom-views';
type FilteredView = ComponentType<{ isReady?: boolean }>;

/** Actions that came before there was any navigation run as soon as it is ready, one after another. */
export function registerPendingActions(): void {
  onEvent('app-loaded', async () => {
    for (const action of takePendingActions()) await handleAction(action).catch(() => undefined);
  });
}

const Nothing: FilteredView = () => null;

/** Draws the component that a plug-in or theme puts on a filter. It is chosen once, so that it keeps its state. */
function FilteredView({ filter, ...props }: { filter: ViewFilter; isReady?: boolean }) {
  const [Component] = useState(() => applyFilters(filter, Nothing));
  return <Component {...props} />;
}

function CustomTopBlock() {
  const isShown = useAppState((state) => state[SHOW_CUSTOM_TOP_BAR] === true);
  return isShown ? (
    <View style={{ zIndex: 100 }}>
      <FilteredView filter="custom-top-block" />
    </View>
  ) : null;
}

function CustomBottomBlock() {
  const isShown = useAppState((state) => state[SHOW_CUSTOM_BOTTOM_BAR] === true);
  return isShown ? <FilteredView filter="custom-bottom-block" /> : null;
}

/** The screens of the app, once plug-ins and theme are active and the stored shopper has been read back. */
export function App() {
  const isDue = isFirstScreenDue.useValue();
  const [isReady, setIsReady] = useState(false);
  const isRightToLeft = useIsRightToLeft();
  const hasCustomSplash = getExtensionBuildConfig('app-settings', 'enable_custom_splash') === true;

  useEffect(() => {
    if (isDue && !hasCustomSplash) splash.hide();
  }, [isDue, hasCustomSplash]);

  useEffect(() => {
    if (isReady) emitEvent('app-loaded');
  }, [isReady]);

  useEffect(() => onBrowserBack(() => navigationRef.canGoBack() && navigationRef.goBack()), []);

  if (!isDue) return null;
  return (
    <NavigationContainer
      ref={navigationRef}
      navigationInChildEnabled
      direction={isRightToLeft ? 'rtl' : 'ltr'}
      documentTitle={{ enabled: false }}
      onStateChange={() => holdBrowserBack(navigationRef.canGoBack())}
      onReady={() => {
        isReadyRef.current = true;
        setIsReady(true);
      }}
    >
      <ForceLoginWatcher isReady={isReady} />
      <SecondTapShield>
        <FilteredView filter="app-custom-views" isReady={isReady} />
        <CustomTopBlock />
        <MainStack />
        <CustomBottomBlock />
      </SecondTapShield>
    </NavigationContainer>
  );
}
