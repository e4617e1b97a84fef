import type { OnAction } from '@plovista/app/types';
import { getCart } from '../../data/cart/stored/storedCart';

interface OrderNoteProps {
  onAction?: OnAction;
  /** Says that the page shows the bag, which then shows the new note too. */
  fromCart?: boolean;
}

/** What the shopper has written to go with the order. */
export function useOrderNote({ onAction, fromCart = false }: OrderNoteProps) {
  // A field that is being written in must not change under the shopper, so nothing subscribes to the note.
  'use no memo';
  return {
    note: getCart()?.note ?? '',
    async setOrderNote(orderNote: string): Promise<void> {
      await onAction?.({ action: 'ADD_ORDER_NOTE', params: { orderNote, shouldUpdateBlockData: fromCart } });
    },
  };
}
