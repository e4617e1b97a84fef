/** How far the member's card reaches over the foot of the picture above it. With an offer to renew it is higher. */
export const memberCardOverlap = (isRenewable: boolean): number => (isRenewable ? 104 : 64);
