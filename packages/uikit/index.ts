/** The platform's kit, for plug-ins, themes and downloaded code. Packages of the app itself import the module. */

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
export { PlovistaText } from './text/PlovistaText';
