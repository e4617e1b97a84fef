/*
 * Describes the page of thanks as data: three blocks in order and a sticky footer. Each block's
 * name must match a key in orderBlocks, as "home-button" does with "plovista/home-button".
 */
import type { InAppPageRecord } from '@plovista/core/types';

const fillScreen = { flex: 1 };

const block = (id: string) => ({ name: `plovista/${id}`, clientId: id, attributes: {} });

export const orderPages: Record<string, InAppPageRecord> = {
  thankYou: {
    attributes: {
      backgroundColor: '#ffffff',
      rootContainerStyle: fillScreen,
      contentContainerStyle: fillScreen,
    },
    blocks: [block('order-success-banner'), block('order-success-summary'), block('order-success-details')],
    stickyFooter: { blocks: [block('home-button')] },
  },
};
