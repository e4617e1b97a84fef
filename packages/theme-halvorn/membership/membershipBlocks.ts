import type { BlockTable } from '@plovista/core/types';
import { ErrorMessage } from './bag/ErrorMessage';
import { MembershipDetailsModal } from './bag/MembershipDetailsModal';
import { MembershipDiscount } from './bag/MembershipDiscount';
import { MembershipProduct } from './bag/MembershipProduct';
import { HvnProfileCard } from './HvnProfileCard';
import { MembershipOutfit } from './MembershipOutfit';
import { MembershipPopup } from './MembershipPopup';
import { MembershipProductCard } from './MembershipProductCard';
import { MembershipBenefits } from './page/MembershipBenefits';
import { MembershipDetails } from './page/MembershipDetails';
import { MembershipPrivileges } from './page/MembershipPrivileges';
import { MembershipTermsAndConditions } from './page/MembershipTermsAndConditions';
import { MembershipTheOutfit } from './page/MembershipTheOutfit';

/** The membership programme: its page, its offers in the bag and elsewhere, and what members see of it. */
export const membershipBlocks: BlockTable = {
  'halvorn/membership-the-outfit': () => MembershipTheOutfit,
  'halvorn/membership-details': () => MembershipDetails,
  'halvorn/membership-benefits': () => MembershipBenefits,
  'halvorn/membership-previlages': () => MembershipPrivileges,
  'halvorn/membership-terms-and-conditions': () => MembershipTermsAndConditions,

  'halvorn/membership-product': () => MembershipProduct,
  'halvorn/mebership-discount': () => MembershipDiscount,
  'halvorn/membership-details-modal': () => MembershipDetailsModal,
  'halvorn/error-message': () => ErrorMessage,

  'halvorn/membership-product-card': () => MembershipProductCard,
  'halvorn/membership-outfit': () => MembershipOutfit,
  'plovista/membership-popup': () => MembershipPopup,
  'plovista/profile-card-item': () => HvnProfileCard,
};
