import { handleAction } from '@plovista/app/actions/handleAction';
import { onEvent } from '@plovista/core/hooks/events';
import { messageAction } from '../showMessage';

/** So long a text stays until it is read. A short one would give way at once to what became of the change. */
const text = 'Your gift card is no longer on your bag. Please enter it again before you check out.';

export const tellOfLostGiftCards = (): void =>
  onEvent('shopify-gift-cards-lost', () => void handleAction(messageAction(text)));
