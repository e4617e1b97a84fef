import { registerMessageAction } from './base/message/showMessage';

/** Comes before the shop, whose actions tell the shopper how they went. */
export function registerUi(): void {
  registerMessageAction();
}
