import { appSettings } from '@plovista/core/appSettings';
import { appConfig } from '@plovista/core/config/appConfig';
import { applyFilters } from '@plovista/core/hooks/bus';
import { useFilter, useFresh } from '@plovista/core/hooks/drawing';
import { emitEvent } from '@plovista/core/hooks/events';
import { RedrawProvider } from '@plovista/core/hooks/redraws';
import { log } from '@plovista/core/log/developerLog';
import { ConfigLoader } from '@plovista/core/pages/ConfigLoader';
import { usePluginStore } from '@plovista/core/plugins/store';
import { actions as actionRegistry } from '@plovista/core/registries/actions';
import { queryClient } from '@plovista/core/services/queryClient';
import { AppStateProvider, createAppStateStore } from '@plovista/core/state/appState';
import {
  type CheckoutSheetConfiguration,
  CheckoutSheetProvider,
  checkoutSheetConfiguration,
} from '@plovista/platform/checkoutSheet';
import { watchConnection } from '@plovista/platform/connection';
import { focusManager, onlineManager, QueryClientProvider } from '@tanstack/react-query';
import { type ComponentType, useEffect, useLayoutEffect, useState } from 'react';
import { AppState, Platform } from 'react-native';
import { App } from '../navigation/App';
import { ThemeProvider } from '../theme/ThemeProvider';
import { LanguageStart } from './LanguageStart';
import { endStartWork } from './oncePerStart';
import { StartGate } from './StartGate';
import { initSession } from './session';

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'wrap-plovista-app-component': (Tree: ComponentType) => ComponentType;
    'plovista-checkout-sheet-configuration': (
      configuration: CheckoutSheetConfiguration,
    ) => CheckoutSheetConfiguration;
    'app-custom-root-components': (components: ComponentType[]) => ComponentType[];
  }
}

/** Registers the actions that the backend sends, each time it sends others. */
function useServerActions(): void {
  const { actions } = appConfig.useValue() ?? {};
  useEffect(() => {
    if (actions) actionRegistry.registerServerActions(actions);
  }, [actions]);
}

function useAppOpen(): void {
  // Before the effects of the pages within, which may begin such work at once.
  useLayoutEffect(() => {
    endStartWork();
    return endStartWork;
  }, []);
  useEffect(() => {
    void initSession();
    log('app open');
    emitEvent('appOpen');
    onlineManager.setEventListener(watchConnection);
    if (Platform.OS === 'web') return; // The query cache watches a browser's tab by itself.
    const subscription = AppState.addEventListener('change', (state) =>
      focusManager.setFocused(state === 'active'),
    );
    return () => subscription.remove();
  }, []);
}

/** The app, once its packages have registered what they bring. */
export function PlovistaApp() {
  useServerActions();
  useAppOpen();
  // Applied once: a wrapper made anew at each change of the configuration would build the whole app afresh.
  const [Tree] = useState<ComponentType>(() => applyFilters('wrap-plovista-app-component', ProviderTree));
  return <Tree />;
}

function readCheckoutSheetConfiguration(): CheckoutSheetConfiguration {
  const toolbar = appSettings.getOption('toolbar_color', '#FFFFFF');
  const tint = appSettings.getOption('toolbar_text_color', '#1B1B1B');
  const configuration = checkoutSheetConfiguration({ background: toolbar, header: toolbar, tint });
  return applyFilters('plovista-checkout-sheet-configuration', configuration);
}

/** Plug-ins add to the filters while they are activated. Nothing else draws anew what stands around the app. */
const useActivation = () => usePluginStore((state) => state.allPluginsActivated);

function ProviderTree() {
  useActivation();
  const checkoutSheet = useFresh(readCheckoutSheetConfiguration);
  const [createAppState] = useState(createAppStateStore);
  return (
    <ThemeProvider>
      <QueryClientProvider client={queryClient}>
        <AppStateProvider createStore={createAppState}>
          <CheckoutSheetProvider configuration={checkoutSheet}>
            <LanguageStart />
            <ConfigLoader />
            <CustomRootComponents />
            <StartGate>
              <RedrawProvider>
                <App />
              </RedrawProvider>
            </StartGate>
          </CheckoutSheetProvider>
        </AppStateProvider>
      </QueryClientProvider>
    </ThemeProvider>
  );
}

function CustomRootComponents() {
  useActivation();
  const components = useFilter('app-custom-root-components', []);
  return components.map((Component, index) => <Component key={`custom-root-component-${index}`} />);
}
