import { appSettings, type OptionKey } from '@plovista/core/appSettings';
import { applyFilters } from '@plovista/core/hooks/bus';
import type { AttributeInput } from '@shopify/hydrogen-react/storefront-api-types';
import { Platform } from 'react-native';
import type { AttributeChange } from './cartChangeRequest';
import { isNativeCheckout } from './checkoutOptions';

const option = (key: OptionKey<string>) => appSettings.getOption(key, '');

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'cart-custom-attributes': (attributes: AttributeInput[]) => AttributeInput[];
  }
}

/** What every bag tells the shop about the app that fills it. */
export function platformAttributes(): AttributeInput[] {
  const attributes = applyFilters('cart-custom-attributes', [
    { key: 'plovista_platform', value: Platform.OS },
    { key: 'plovista_checkout_version', value: 'v3' },
    { key: 'app_version', value: option('app_version_name') },
    { key: 'plovista_sdk_version', value: option('sdk_version') },
  ]);
  const native = isNativeCheckout() ? [{ key: 'plovista_native_checkout', value: 'true' }] : [];
  return [...attributes, ...native];
}

const holds = (list: AttributeInput[], key: string, value: string) =>
  list.some((own) => own.key === key && own.value === value);

/** The list with the changes made: one value for each key that they name, and those that are new at its end. */
export function changeAttributes(current: AttributeInput[], changes: AttributeChange[]): AttributeInput[] {
  const deleted = new Set(changes.filter((change) => change.delete).map(({ key }) => key));
  const wanted = new Map(changes.map(({ key, value = '' }) => [key, value]));
  const kept = current.filter(({ key, value }) => !deleted.has(key) && (wanted.get(key) ?? value) === value);
  const added = [...wanted].filter(([key, value]) => !deleted.has(key) && !holds(kept, key, value));
  return [...kept, ...added.map(([key, value]) => ({ key, value }))];
}

/** The changes that make the second list of the first. Without a second list there are none. */
export function attributeChanges(
  before: AttributeInput[],
  after: AttributeChange[] = before,
): AttributeChange[] {
  const gone = before.filter(({ key }) => !after.some((own) => own.key === key));
  const changed = after.filter((own) => own.delete || !holds(before, own.key, own.value ?? ''));
  return [...gone.map((attribute) => ({ ...attribute, delete: true })), ...changed];
}
