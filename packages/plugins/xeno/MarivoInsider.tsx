import type { BlockViewProps } from '@plovista/app/types';
import { MembershipBenefits } from './MembershipBenefits';
import { MembershipPlanPopup } from './MembershipPlanPopup';

/** What the programme's page says of it. Over the bag, there is only the choice of a plan. */
export const MarivoInsider = ({ attributes, onAction }: BlockViewProps<{ type?: string }>) =>
  attributes.type === 'cart_popup' ? <MembershipPlanPopup onAction={onAction} /> : <MembershipBenefits />;
