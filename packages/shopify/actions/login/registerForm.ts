import { translate } from '@plovista/app/theme/translations';
import { getExtensionAsBoolean, getExtensionSettings } from '@plovista/core/plugins/extensionSettings';
import { isOn } from '@plovista/core/switches';
import type { ActionRecord, UnknownRecord } from '@plovista/core/types';
import { emailForm } from '../../data/format/emailForm';

export interface RegisterForm extends UnknownRecord {
  email?: string;
  password?: string;
  repeat_password?: string | null;
  first_name?: string;
  last_name?: string;
  phone?: string;
  agree_terms: boolean;
  /** Missing where the form did not ask. */
  accepts_marketing?: boolean;
}

export interface Validation {
  valid: boolean;
  /** Everything that is wrong, a line each. */
  message?: string;
}

/** The form that the action brings, else the page's. Some form blocks keep their fields in a record of their own. */
export function readRegisterForm(
  { customFormData }: ActionRecord,
  pageState: UnknownRecord = {},
): RegisterForm {
  const { _formData, ...fields } = (customFormData ?? pageState) as UnknownRecord;
  const form = { ...fields, ...(_formData as UnknownRecord | undefined) };
  return { ...form, agree_terms: (form.agree_terms ?? false) as boolean };
}

type HidingSetting = 'hide_accept_terms_in_register' | 'hide_name_field_in_register_page';

/** What the page doesn't ask for is not demanded. */
const isHidden = (setting: HidingSetting): boolean => isOn(getExtensionSettings('shopify')?.[setting]);

/** The setting that hides them also demands them when it holds anything that does not say yes, even a "false". */
function mustAcceptTerms(): boolean {
  const hide = 'hide_accept_terms_in_register';
  if (isHidden(hide)) return false;
  return (
    getExtensionAsBoolean('shopify', 'show_accept_terms_in_register') ||
    Boolean(getExtensionSettings('shopify')?.[hide])
  );
}

export function checkRegisterForm(form: RegisterForm): Validation {
  const { email, password, repeat_password: repeated } = form;
  const asksForName = !isHidden('hide_name_field_in_register_page');
  const faults = [
    !email && 'Please enter your email address',
    email && !emailForm.test(email) && 'Please enter a valid email address',
    !password && 'Please enter a password',
    asksForName && !form.first_name && 'Please enter your first name',
    asksForName && !form.last_name && 'Please enter your last name',
    (repeated ?? password) !== password && 'Passwords do not match',
    mustAcceptTerms() && form.agree_terms !== true && 'Please accept terms and conditions',
  ].flatMap((fault) => fault || []);
  return { valid: faults.length === 0, message: faults.map(translate).join('\n') };
}
