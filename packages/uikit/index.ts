/**
 * The older kit, for plug-ins and themes of others that are built into the app. Downloaded code can't ask for it, and the
 * app's own packages import the module that they need.
 */

export { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
export {
  PvThemeProvider,
  usePvThemeDispatch,
  usePvThemeState,
} from '@plovista/ui/base/theme/PvThemeProvider';
export { styles } from '@plovista/ui/base/theme/styles';
export { AppTouchable } from '@plovista/ui/base/touchable/AppTouchable';
export { Modal } from 'react-native';
export * from 'react-native-tab-view';
export * from './components';
export { Layout } from './layout/Layout';
