/*
 * Describes the customer record that the shop keeps in memory and the session that ties an access
 * token to it.
 */
import type { Metafields } from '../catalogue/records';
import type { MailingAddress } from './address';

export interface Customer {
  __typename: 'Customer';
  id: string;
  email: string;
  /** The password's digest. Someone who was invited has none until coming in. */
  password: string | undefined;
  firstName: string | null;
  lastName: string | null;
  phone: string | null;
  tags: readonly string[];
  note: string;
  acceptsMarketing: boolean;
  addresses: MailingAddress[];
  /**
   * The id of an entry in `addresses`, or undefined while the book is empty.
   */
  defaultAddressId: string | undefined;
  metafields: Metafields;
  createdAt: string;
  updatedAt: string;
}

export interface Session {
  customer: Customer;
  expiresAt: string;
}

/**
 * Missing names are dropped before joining, so a customer with only a first name gets no stray
 * space.
 */
export const displayName = ({ firstName, lastName, email }: Customer) =>
  [firstName, lastName].filter(Boolean).join(' ') || email;
