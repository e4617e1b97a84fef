/*
 * Resolves the customer and address fields that are worked out on request rather than stored under
 * that name.
 */
import { hasMetafields } from '../catalogue/metafields';
import { type PageArgs, page } from '../paging';
import type { Context, Shop } from '../shop';
import { addressFields, mailingAddressFields } from './address';
import { type Customer, displayName } from './customer';

/**
 * Orders are matched by object identity, so an order must hold the very customer object from the
 * shop's list, not a copy.
 */
const ordersOf = (shop: Shop, customer: Customer) =>
  shop.orders.filter((order) => order.customer === customer);

export const customerTypes = {
  Customer: {
    ...hasMetafields,
    displayName,
    addresses: ({ addresses }: Customer, args: PageArgs) => page(addresses, args),
    // Null when no default is set or its id matches no entry.
    defaultAddress: ({ addresses, defaultAddressId }: Customer) =>
      addresses.find(({ id }) => id === defaultAddressId) ?? null,
    // Counts all the customer's orders, not one page of them, and gives the number as text.
    numberOfOrders: (customer: Customer, _args: unknown, { shop }: Context) =>
      String(ordersOf(shop, customer).length),
    orders: (customer: Customer, args: PageArgs, { shop }: Context) => page(ordersOf(shop, customer), args),
  },
  MailingAddress: mailingAddressFields,
  CartDeliveryAddress: addressFields,
};
