import type { BlockTable } from '@plovista/core/types';
import { AlterationsRequest } from './AlterationsRequest';
import { ContactAddress } from './ContactAddress';
import { ContactDetails } from './ContactDetails';
import { ContactPageTitle } from './ContactPageTitle';

/** The ways to the retailer, for pages that the backend serves. */
export const contactBlocks: BlockTable = {
  'halvorn/contact-page-title': () => ContactPageTitle,
  'halvorn/contact-details': () => ContactDetails,
  'halvorn/contact-address': () => ContactAddress,
  'halvorn/alterations-request': () => AlterationsRequest,
};
