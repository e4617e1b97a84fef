import { getExtensionAsBoolean, getExtensionConfig } from '@plovista/core/plugins/extensionSettings';
import { isRecord } from '@plovista/platform/isRecord';
import type { AddressField } from '@plovista/shopify/hooks/address/addressSchema';

interface AddressSettings extends Partial<Record<AddressField, { ui_disabled?: boolean }>> {
  /** Has what is said of single fields count. */
  use_custom_schema?: boolean;
  disableProvince?: boolean | string;
}

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'address-customization': AddressSettings;
  }
}

const plugin = 'address-customization';

const textFields: AddressField[] = ['firstName', 'lastName', 'address1', 'address2', 'city', 'zip', 'phone'];

function isDisabled(field: AddressField): boolean {
  const settings = getExtensionConfig(plugin, field);
  return (
    getExtensionAsBoolean(plugin, 'use_custom_schema') && isRecord(settings) && settings.ui_disabled === true
  );
}

/** The fields that the shop leaves out of its address form. Without a country, there is no province either. */
export function getHiddenFields(): AddressField[] {
  const hidden = textFields.filter(isDisabled);
  if (isDisabled('country')) return [...hidden, 'country', 'province'];
  // Any text switches it off, also "0".
  const hasNoProvince = Boolean(getExtensionConfig(plugin, 'disableProvince')) || isDisabled('province');
  return hasNoProvince ? [...hidden, 'province'] : hidden;
}
