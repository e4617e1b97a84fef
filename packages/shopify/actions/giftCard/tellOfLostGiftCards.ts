import { handleAction } from '@plovista/app/actions/handleAction';
import { onEvent } from '@plovista/core/hooks/events';

const title = 'Your gift card is no longer on your bag. Please enter it again before you check out.';

export const tellOfLostGiftCards = (): void =>
  onEvent('shopify-gift-cards-lost', () => void handleAction({ action: 'SHOW_ALERT', params: { title } }));
