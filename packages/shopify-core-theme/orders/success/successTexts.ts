import type { OrderLine } from '@plovista/shopify/hooks/orders/orderRecords';
import { amountOf } from '@plovista/shopify/hooks/products/prices';
import type { MailingAddress, MoneyV2 } from '@shopify/hydrogen-react/storefront-api-types';
import startCase from 'lodash/startCase';

/** What a line came to, as far as the shop says it. */
export const priceOfLine = ({ discountedTotalPrice, variant, originalTotalPrice }: OrderLine) =>
  [discountedTotalPrice, variant?.price, originalTotalPrice].find((price) => price?.amount);

type AddressParts = Partial<MailingAddress> | null | undefined;

/** An address line by line, without those that are not known. */
export function addressLines(address: AddressParts): string[] {
  const { firstName, lastName, address1, address2, city, country, zip, phone } = address ?? {};
  const name = [firstName, lastName].filter(Boolean).join(' ');
  return [name, address1, address2, city, country, zip, phone].flatMap((line) => line || []);
}

export const shippingMethod = (price?: MoneyV2 | null): string =>
  amountOf(price) === 0 ? 'Free Shipping' : 'Flat Rate';

/** "PARTIALLY_REFUNDED" as a shopper reads it. */
export const statusInWords = (status: string): string => startCase(status.toLowerCase());
