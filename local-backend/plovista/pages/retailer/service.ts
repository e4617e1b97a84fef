import type { ActionRecord } from '@plovista/core/types';
import { shop } from '@plovista/platform/shop';
import { palette } from '../../../pictures/palette';
import {
  banner,
  block,
  button,
  openPage,
  overline,
  panel,
  paragraph,
  screen,
  space,
  subtitle,
  title,
} from '../../build';
import type { Page } from '../../page';

const { phone, email, chatLink } = shop.contact;

const openUrl = (url: string): ActionRecord => ({ action: 'OPEN_URL', params: { url } });

const white = { ...screen, backgroundColor: '#FFFFFF' };

/** Its data is the customer who asks. */
export const contact: Page = ({ picture }) => ({
  title: 'Contact us',
  attributes: white,
  blocks: [
    banner(picture('tools', { width: 1200, height: 800 }), 'The workroom table'),
    panel(
      { paddingTop: 28, paddingBottom: 8 },
      overline('CONTACT US'),
      title("How can we help{{blockItem.firstName ? ', ' + blockItem.firstName : ''}}?"),
      paragraph('Our stylists know every cloth and every cut. They answer from ten to seven, every day.'),
    ),
    button('Chat with a stylist', openUrl(chatLink)),
    space(12),
    button('Call us', openUrl(`tel:${phone.replaceAll(' ', '')}`), {
      color: palette.ink,
      bgColor: palette.ivory,
    }),
    space(20),
    block('menu-item', {
      title: 'Write to us',
      subTitle: email,
      plovistaAction: openUrl(`mailto:${email}`),
    }),
    block('menu-item', {
      title: 'Come to a store',
      subTitle: 'For a fitting, or only for coffee',
      plovistaAction: openPage('OurStore', 'Our stores'),
    }),
    space(24),
  ],
});

const visit = [
  ['The shop comes along', 'Cloths to touch, garments to try on, and a tape measure.'],
  ['Nobody is in a hurry', 'An hour or so, for your measurements and for what your wardrobe lacks.'],
  ['The fee comes back', 'It comes off your first order.'],
] as const;

export const stylist: Page = ({ picture }) => ({
  title: 'Stylist',
  attributes: white,
  blocks: [
    banner(picture('atelier', { width: 1200, height: 900 }), 'A suit in the making'),
    panel(
      { paddingTop: 28, paddingBottom: 24 },
      overline('HOME VISIT'),
      title('A stylist at your door'),
      ...visit.flatMap(([name, text]) => [subtitle(name), paragraph(text, { paddingBottom: 0 })]),
    ),
    button('Book a stylist', {
      action: 'OPEN_PRODUCT',
      productId: shop.catalogue.homeVisit,
      title: 'Home Visit',
    }),
    space(12),
    button('Ask us first', openPage('Z29QRa3Sx6', 'Contact us'), {
      color: palette.ink,
      bgColor: palette.ivory,
    }),
    space(24),
  ],
});

const rules = [
  ['Alterations', 'The first one is free within sixty days, in any of our stores.'],
  ['Made to measure', 'A garment that was cut for you is altered until it fits, or made once more.'],
  ['Ready to wear', 'Unworn pieces with their label are exchanged or refunded within thirty days.'],
  ['Refunds', 'They go back the way you have paid, within a week of the piece reaching us.'],
] as const;

export const alterations: Page = ({ picture }) => ({
  title: 'Alterations, exchanges and refunds',
  attributes: white,
  blocks: [
    banner(picture('tape-measure', { width: 1200, height: 800 }), 'A tape measure'),
    panel(
      { paddingTop: 28, paddingBottom: 24 },
      overline('ALTERATIONS, EXCHANGES AND REFUNDS'),
      title('If it doesn’t fit, it isn’t finished', { fontSize: 26 }),
      ...rules.flatMap(([name, text]) => [subtitle(name), paragraph(text, { paddingBottom: 0 })]),
    ),
    button('Talk to us', openPage('Z29QRa3Sx6', 'Contact us')),
    space(24),
  ],
});
