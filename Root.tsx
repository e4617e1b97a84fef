import { PlovistaApp } from '@plovista/app/start/PlovistaApp';
import { ModalAlertProvider } from '@plovista/uikit/alert/ModalAlertProvider';
import { SnackbarHost } from '@plovista/uikit/message/Snackbar';
import { PvThemeProvider } from '@plovista/uikit/theme/PvThemeProvider';
import { styles } from '@plovista/uikit/theme/styles';
import { SafeAreaProvider } from 'react-native-safe-area-context';

export function Root() {
  return (
    <SafeAreaProvider>
      <PvThemeProvider styles={styles}>
        <ModalAlertProvider />
        <PlovistaApp />
        <SnackbarHost />
      </PvThemeProvider>
    </SafeAreaProvider>
  );
}
