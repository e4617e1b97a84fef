import { halvornBlock, link, openPage, screen, space } from '../../build';
import type { Page } from '../../page';

/** Invitations to the membership beside what is in the bag, and the way to the gift cards of whoever is logged in. */
export const outfit: Page = ({ origin, picture }) => ({
  title: 'The Outfit',
  attributes: { ...screen, backgroundColor: '#FFFFFF' },
  dataSource: {
    source: 'shopify',
    repeatable: 'Yes',
    repeatItem: 'DataSource',
    attributes: {
      methodName: 'cartById',
      params: '{{appStorageStateApi.shopifyCart.id}}',
      mapping: { items: 'data.cart' },
      reloadOnFocus: true,
      paramsValidations: { required: true, type: 'string' },
    },
  },
  blocks: [
    halvornBlock('membership-outfit', {
      header_image: { url: `${origin}/shopify/files/the-outfit-title-400x150.webp` },
      outfit_image: { url: picture('membership-card', { width: 900, height: 520 }).url },
      description: 'A year of member prices, free alterations and first choice of new cloth.',
      button_text: 'See what members get',
      plovistaAction: { ...openPage('membershipProductDetail'), params: { fromPDP: true } },
    }),
    halvornBlock('mebership-discount', {}),
    link('Gift cards for your friends', openPage('memberCoupon', 'Member')),
    space(24),
  ],
});
