import type { BlockTable } from '@plovista/core/types';
import { Divider } from '@plovista/ui/content/Divider';
import { Spacer } from '@plovista/ui/content/Spacer';
import { FloatingLabelInput } from '@plovista/ui/forms/FloatingLabelInput';
import { PhoneInputBlock } from '@plovista/ui/forms/PhoneInputBlock';
import { UiKitInput } from '@plovista/ui/forms/UiKitInput';
import { TextList } from '@plovista/ui/rows/TextList';
import { PageHead } from '@plovista/ui/structure/PageHead';
import { AttrButton } from '@plovista/uikit/components/controls/AttrButton';
import { BadgeBlock } from '@plovista/uikit/components/controls/BadgeBlock';
import { Confirm } from '@plovista/uikit/components/controls/Confirm';
import { FloatingButton } from '@plovista/uikit/components/controls/FloatingButton';
import { LayoutIcon } from '@plovista/uikit/components/controls/LayoutIcon';
import { DateTimePicker } from '@plovista/uikit/components/fields/DateTimePicker';
import { FormCheckboxInputBlock } from '@plovista/uikit/components/fields/FormCheckboxInputBlock';
import { RadioSelectInput } from '@plovista/uikit/components/fields/RadioSelectInput';
import { Select } from '@plovista/uikit/components/fields/Select';
import { DrawerMenuList } from '@plovista/uikit/components/menu/DrawerMenuList';
import { ActionBar } from '@plovista/uikit/components/rows/ActionBar';
import { TableCell } from '@plovista/uikit/components/rows/TableCell';
import { FormState } from './FormState';
import { PlainControls } from './PlainControls';

/** Fields and small controls. */
export const controlViews: BlockTable = {
  ActionBar: () => ActionBar,
  AttrButton: () => AttrButton,
  BadgeBlock: () => BadgeBlock,
  Confirm: () => Confirm,
  DateTimePicker: () => DateTimePicker,
  Divider: () => Divider,
  DrawerMenuList: () => DrawerMenuList,
  FloatingButton: () => FloatingButton,
  FloatingLabelInput: () => FloatingLabelInput,
  FormCheckboxInputBlock: () => FormCheckboxInputBlock,
  FormState: () => FormState,
  InputBlock: () => UiKitInput,
  LayoutIcon: () => LayoutIcon,
  PageHead: () => PageHead,
  PhoneInputBlock: () => PhoneInputBlock,
  PlainControls: () => PlainControls,
  RadioSelectInput: () => RadioSelectInput,
  Select: () => Select,
  Spacer: () => Spacer,
  TableCell: () => TableCell,
  TextList: () => TextList,
};
