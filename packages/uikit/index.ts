/** The platform's kit, for plug-ins, themes and downloaded code. Packages of the app itself import the module. */

export { Modal } from 'react-native';
export * from 'react-native-tab-view';
export { Badge } from './badge/Badge';
export { Button } from './button/Button';
export { CheckoutButton } from './cart/CheckoutButton';
export {
  AppImage,
  LargeImage,
  ListImage,
  ProductScrollerImage,
} from './images/AppImage';
export { TouchableImage } from './images/TouchableImage';
export { Layout } from './layout/Layout';
export { ListItem } from './list/ListItem';
export { CheckBox } from './selection/CheckBox';
export { Radio } from './selection/Radio';
export { VariationListing } from './selection/VariationListing';
export { Stepper } from './stepper/Stepper';
export { PlovistaText } from './text/PlovistaText';
export { PvThemeProvider, usePvThemeDispatch, usePvThemeState } from './theme/PvThemeProvider';
export { styles } from './theme/styles';
export { AppTouchable } from './touchable/AppTouchable';
