/*
 * Maps the names of fields and small controls to functions that return their components. The kit's
 * index spreads this table first, so a later table with the same key would replace the entry
 * without a warning at run time. A new name therefore has to be unused in the other tables too.
 */
import type { BlockTable } from '@plovista/core/types';
import { Divider } from '@plovista/ui/content/Divider';
import { Spacer } from '@plovista/ui/content/Spacer';
import { PhoneInputBlock } from '@plovista/ui/forms/PhoneInputBlock';
import { AttrButton } from '@plovista/uikit/components/controls/AttrButton';
import { BadgeBlock } from '@plovista/uikit/components/controls/BadgeBlock';
import { Confirm } from '@plovista/uikit/components/controls/Confirm';
import { FloatingButton } from '@plovista/uikit/components/controls/FloatingButton';
import { LayoutIcon } from '@plovista/uikit/components/controls/LayoutIcon';
import { DateTimePicker } from '@plovista/uikit/components/fields/DateTimePicker';
import { FloatingLabelInput } from '@plovista/uikit/components/fields/FloatingLabelInput';
import { FormCheckboxInputBlock } from '@plovista/uikit/components/fields/FormCheckboxInputBlock';
import { InputBlock } from '@plovista/uikit/components/fields/InputBlock';
import { RadioSelectInput } from '@plovista/uikit/components/fields/RadioSelectInput';
import { Select } from '@plovista/uikit/components/fields/Select';
import { DrawerMenuList } from '@plovista/uikit/components/menu/DrawerMenuList';
import { ActionBar } from '@plovista/uikit/components/rows/ActionBar';
import { PageHead } from '@plovista/uikit/components/rows/PageHead';
import { TableCell } from '@plovista/uikit/components/rows/TableCell';
import { TextList } from '@plovista/uikit/components/rows/TextList';
import { FormState } from './FormState';
import { PlainControls } from './PlainControls';

/** Fields and small controls. */
export const controlViews: BlockTable = {
  // The key becomes part of the block type, here `demo/kit/ActionBar`, so renaming it also means
  // changing the pages that name it.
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
  // Prints an entry of the page's state as JSON, `_formData` unless the attribute `name` says
  // otherwise, so it can stand beside fields and show what the page holds.
  FormState: () => FormState,
  InputBlock: () => InputBlock,
  LayoutIcon: () => LayoutIcon,
  PageHead: () => PageHead,
  PhoneInputBlock: () => PhoneInputBlock,
  // Shows `Input` and `CheckoutButton`, which have no entry of their own here, and keeps the state
  // for the pincode.
  PlainControls: () => PlainControls,
  RadioSelectInput: () => RadioSelectInput,
  Select: () => Select,
  Spacer: () => Spacer,
  TableCell: () => TableCell,
  TextList: () => TextList,
};
