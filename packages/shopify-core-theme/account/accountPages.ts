/*
 * Describes the profile page as a scrolling page on white whose one block is the profile form.
 */
import type { InAppPageRecord } from '@plovista/core/types';

export const accountPages: Record<string, InAppPageRecord> = {
  MyProfile: {
    type: 'normal',
    title: 'My Profile',
    attributes: { renderType: 'normal', renderInScroll: true, backgroundColor: '#ffffff' },
    blocks: [{ name: 'shopify/my-profile-edit', clientId: 'plovista-client-id', attributes: {} }],
  },
};
