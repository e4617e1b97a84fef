/** The platform's kit, for plug-ins, themes and downloaded code. Packages of the app itself import the module. */

export { Modal } from 'react-native';
export * from 'react-native-tab-view';
export * from './components';
export { Layout } from './layout/Layout';
export { PlovistaText } from './text/PlovistaText';
export { PvThemeProvider, usePvThemeDispatch, usePvThemeState } from './theme/PvThemeProvider';
export { styles } from './theme/styles';
export { AppTouchable } from './touchable/AppTouchable';
