import type { Attribute } from '../cart/cart';
import type { Saving } from '../cart/cost';
import type { DeliveryOption } from '../cart/delivery';
import type { Variant } from '../catalogue/records';
import type { MailingAddress } from '../customers/address';
import type { Customer } from '../customers/customer';
import type { Paise } from '../money';

export interface OrderLine {
  variant: Variant;
  quantity: number;
  attributes: readonly Attribute[];
  subtotal: Paise;
  /** With the line's share of what is off the whole order. */
  savings: readonly Saving[];
  total: Paise;
}

export interface Order {
  __typename: 'Order';
  id: string;
  number: number;
  customer: Customer | undefined;
  email: string;
  phone: string | null;
  lines: readonly OrderLine[];
  attributes: readonly Attribute[];
  address: MailingAddress | undefined;
  delivery: DeliveryOption | undefined;
  subtotal: Paise;
  total: Paise;
  isPaid: boolean;
  state: 'sewing' | 'shipped' | 'delivered' | 'cancelled';
  /** In how many it is sent. */
  parcels: number;
  /** How far each garment is, when they were sent to be tried on. */
  onTrial?: readonly string[];
  placedAt: string;
  metafields: Record<string, string>;
}

export const orderName = ({ number }: Order) => `#${number}`;

/** What opens an order to someone who is not signed in; its id carries it. */
export const keyOf = ({ id }: Order) => id.split('?key=')[1];
