import { syncPluginAndThemeSettings } from '@plovista/core/config/appConfig';
import { logError } from '@plovista/core/log/developerLog';
import { keepBag } from '@plovista/shopify/actions/cart/keepBag';
import { afterChanges } from '@plovista/shopify/data/cart/change/cartQueue';
import { getCart } from '@plovista/shopify/data/cart/stored/storedCart';
import { refreshCart } from '@plovista/shopify/data/cart/stored/syncCart';

/** A checkout waits for the check. Settings that take longer are for the next one. */
const settingsTimeout = 3000;

const loadSettings = () =>
  new Promise<void>((resolve) => {
    const timer = setTimeout(resolve, settingsTimeout);
    void syncPluginAndThemeSettings().then(() => {
      clearTimeout(timer);
      resolve();
    });
  });

async function putGiftsRight(): Promise<void> {
  await loadSettings();
  const cart = getCart();
  // What another phone has put in is no reason to put it in again.
  if (cart?.id && (await refreshCart(cart))) await keepBag();
}

/** Has the stored cart hold the gifts that it has earned, once all changes of it have been made. */
export const checkFreeGiftLogic = (): Promise<void> =>
  afterChanges(async () => {
    try {
      await putGiftsRight();
    } catch (error) {
      logError('The free gifts could not be checked', error);
    }
  });
