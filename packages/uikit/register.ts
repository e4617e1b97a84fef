import { loadKitBlockViews } from './components/loadKitBlockViews';
import { registerMessageAction } from './message/showMessage';

/** Comes before the shop, whose actions tell the shopper how they went. */
export function registerUiKit(): void {
  registerMessageAction();
  loadKitBlockViews();
}
