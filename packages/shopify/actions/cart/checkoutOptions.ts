import { logError } from '@plovista/core/log/developerLog';
import { getExtensionSettings, type SettingKey } from '@plovista/core/plugins/extensionSettings';
import { isTrueOrOne } from '@plovista/core/switches';

/** Switches of the checkout. Each has its own idea of what is on, and shops rely on it. */
function switchOf(key: SettingKey<'shopify'>, isOn: (value: unknown) => boolean): () => boolean {
  return () => {
    try {
      return isOn(getExtensionSettings('shopify')?.[key]);
    } catch (error) {
      logError('error', error);
      return false;
    }
  };
}

const isTrueItself = (value: unknown) => value === true;

export const isGuestCheckoutAllowed = switchOf('enable_guest_checkout', isTrueItself);
export const isNativeCheckout = switchOf('enable_native_checkout', isTrueOrOne);
export const isNativeShippingMethodChooser = switchOf('enable_shipping_method_native', Boolean);
export const isShippingMethodAutomatic = switchOf('auto_select_shipping_method', isTrueItself);
