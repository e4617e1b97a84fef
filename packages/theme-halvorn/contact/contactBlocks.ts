import type { BlockTable } from '@plovista/core/types';
import { AlterationsRequest } from './AlterationsRequest';
import { ContactAddress } from './ContactAddress';
import { ContactDetails } from './ContactDetails';
import { ContactPageTitle } from './ContactPageTitle';
import { NeedHelp } from './NeedHelp';

/** The ways to the retailer. */
export const contactBlocks: BlockTable = {
  'halvorn/contact-page-title': () => ContactPageTitle,
  'halvorn/contact-details': () => ContactDetails,
  'halvorn/contact-address': () => ContactAddress,
  'halvorn/alterations-request': () => AlterationsRequest,
  'halvorn/need-help': () => NeedHelp,
};
