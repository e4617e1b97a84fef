import { leaves } from '../fields/common';
import type { FieldTree } from '../fields/fieldTree';

/** What the API refuses about a customer's change. */
export const customerErrors: FieldTree = { customerUserErrors: leaves('code', 'field', 'message') };

export const customerRecord: FieldTree = {
  customer: {
    ...leaves('email', 'firstName', 'lastName', 'id', 'tags', 'displayName', 'phone'),
    defaultAddress: leaves('address1'),
  },
};

export const accessTokenRecord: FieldTree = { customerAccessToken: leaves('accessToken', 'expiresAt') };
