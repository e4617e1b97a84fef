import { usePageState } from '@plovista/core/state/pageState';
import { useTheme } from '../theme/ThemeProvider';

const suffixes = { light: '_LIGHT', dark: '_DARK' };

/** The logo that the current page shows in its header: the name of an app file, which has a variant for each scheme. */
export function useHeaderIcon() {
  const { theme } = useTheme();
  const headerRemoteImage = usePageState((state) => state.headerRemoteImage as string | undefined);
  const setPageStateVar = usePageState((state) => state.setPageStateVar);
  const setHeaderRemoteImage = (name: string) => {
    if (name) setPageStateVar('headerRemoteImage', name + (theme ? suffixes[theme] : ''));
  };
  return { headerRemoteImage, setHeaderRemoteImage };
}
