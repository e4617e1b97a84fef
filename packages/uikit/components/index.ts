/** Views of whole parts of a page, and the kit's controls with them. */

export { Button } from '@plovista/ui/base/button/Button';
export {
  AppImage,
  LargeImage,
  ListImage,
  ProductScrollerImage,
} from '@plovista/ui/base/images/AppImage';
export { TouchableImage } from '@plovista/ui/base/images/TouchableImage';
export { Divider } from '@plovista/ui/content/Divider';
export { Spacer } from '@plovista/ui/content/Spacer';
export { PhoneInputBlock } from '@plovista/ui/forms/PhoneInputBlock';
export { AutoHeightWebViewBlock as KitAutoHeightWebView } from '@plovista/ui/webview/AutoHeightWebViewBlock';
export { Badge } from '../badge/Badge';
export { CheckBox } from '../selection/CheckBox';
export { Radio } from '../selection/Radio';
export { Stepper } from '../stepper/Stepper';
export * from './blocks';
export { CheckoutButton } from './cart/CheckoutButton';
export { AttrButton } from './controls/AttrButton';
export { BadgeBlock } from './controls/BadgeBlock';
export { Confirm } from './controls/Confirm';
export { FloatingButton } from './controls/FloatingButton';
export { LayoutIcon } from './controls/LayoutIcon';
export { DateTimePicker } from './fields/DateTimePicker';
export { FloatingLabelInput } from './fields/FloatingLabelInput';
export { FormCheckboxInputBlock } from './fields/FormCheckboxInputBlock';
export { Input } from './fields/Input';
export { InputBlock } from './fields/InputBlock';
export { RadioSelectInput } from './fields/RadioSelectInput';
export { Select } from './fields/Select';
export * from './lists';
export * from './login';
export * from './menu';
export * from './pages';
export { ActionBar } from './rows/ActionBar';
export { PageHead } from './rows/PageHead';
export { TableCell } from './rows/TableCell';
export { TextList } from './rows/TextList';
export * from './templates';
export { KitWebView } from './webview/KitWebView';
