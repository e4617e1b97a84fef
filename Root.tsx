import { PlovistaApp } from '@plovista/app/start/PlovistaApp';
import { LayoutDirection } from '@plovista/platform/LayoutDirection';
import { ModalAlertProvider } from '@plovista/uikit/alert/ModalAlertProvider';
import { SnackbarHost } from '@plovista/uikit/message/Snackbar';
import { PvThemeProvider } from '@plovista/uikit/theme/PvThemeProvider';
import { styles } from '@plovista/uikit/theme/styles';
import { SafeAreaProvider } from 'react-native-safe-area-context';

export function Root() {
  return (
    <SafeAreaProvider>
      <LayoutDirection>
        <PvThemeProvider styles={styles}>
          <ModalAlertProvider />
          <PlovistaApp />
          <SnackbarHost />
        </PvThemeProvider>
      </LayoutDirection>
    </SafeAreaProvider>
  );
}
