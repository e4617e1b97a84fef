import { OrderNotes as ThemeOrderNotes } from '@plovista/shopify/views/cart/OrderNotes';
import type { ComponentProps } from 'react';

/** What the shopper wants to say about the order, and the sheet to write it in. */
export const OrderNotes = (props: ComponentProps<typeof ThemeOrderNotes>) => (
  <ThemeOrderNotes buttonText="Add Notes" {...props} />
);
