import type { Metafields, Variant } from '../catalogue/records';
import type { Address } from '../customers/address';
import type { Customer } from '../customers/customer';
import { gid } from '../ids';
import type { Paise } from '../money';
import { moment } from '../time';

export interface Attribute {
  key: string;
  value: string;
}

export interface CartLine {
  __typename: 'CartLine';
  id: string;
  variant: Variant;
  quantity: number;
  attributes: readonly Attribute[];
}

export interface GiftCard {
  id: string;
  code: string;
  balance: Paise;
}

export interface DeliveryAddress {
  id: string;
  address: Address & { __typename: 'CartDeliveryAddress' };
  selected: boolean;
  oneTimeUse: boolean;
}

export interface Buyer {
  countryCode: string;
  email: string | null;
  phone: string | null;
  customer: Customer | null;
  wallets: readonly string[];
}

export interface Cart {
  __typename: 'Cart';
  id: string;
  /** The cart's name in the address of its checkout. */
  token: string;
  lines: CartLine[];
  attributes: readonly Attribute[];
  note: string;
  codes: readonly string[];
  giftCards: readonly GiftCard[];
  buyer: Buyer;
  addresses: DeliveryAddress[];
  /** The delivery that the buyer chose; the first on offer until then. */
  delivery: string | undefined;
  metafields: Metafields;
  createdAt: string;
  updatedAt: string;
}

export const emptyCart = (token: string, countryCode: string): Cart => ({
  __typename: 'Cart',
  id: gid('Cart', token),
  token,
  lines: [],
  attributes: [],
  note: '',
  codes: [],
  giftCards: [],
  buyer: { countryCode, email: null, phone: null, customer: null, wallets: [] },
  addresses: [],
  delivery: undefined,
  metafields: {},
  createdAt: moment(),
  updatedAt: moment(),
});

/** What a checkout sells of a cart, which also holds what has sold out. */
export const goodsIn = ({ lines }: Pick<Cart, 'lines'>): CartLine[] =>
  lines.filter(({ quantity }) => quantity > 0);

/** Where the goods go, when that is known: the address chosen in the cart, else the customer's own. */
export function destination({ addresses, buyer }: Cart): Address | undefined {
  const chosen = addresses.find(({ selected }) => selected);
  return (
    chosen?.address ?? buyer.customer?.addresses.find(({ id }) => id === buyer.customer?.defaultAddressId)
  );
}
