import { AppFailure } from '@plovista/app/start/AppFailure';
import { PlovistaApp } from '@plovista/app/start/PlovistaApp';
import { ErrorBoundary } from '@plovista/core/services/ErrorBoundary';
import { LayoutDirection } from '@plovista/platform/LayoutDirection';
import { ModalAlertProvider } from '@plovista/ui/alert/ModalAlertProvider';
import { SnackbarHost } from '@plovista/ui/base/message/Snackbar';
import { PvThemeProvider } from '@plovista/ui/base/theme/PvThemeProvider';
import { styles } from '@plovista/ui/base/theme/styles';
import { SafeAreaProvider } from 'react-native-safe-area-context';

export function Root() {
  return (
    <SafeAreaProvider>
      <LayoutDirection>
        <ErrorBoundary name="The app" fallback={() => <AppFailure />}>
          <PvThemeProvider styles={styles}>
            <ModalAlertProvider />
            <PlovistaApp />
            <SnackbarHost />
          </PvThemeProvider>
        </ErrorBoundary>
      </LayoutDirection>
    </SafeAreaProvider>
  );
}
