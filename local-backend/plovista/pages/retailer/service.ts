/*
 * Builds three pages of service: contact details, a stylist's home visit, and the rules for
 * alterations, exchanges and refunds. Phone and e-mail come from the shop's contact record and go
 * into the blocks of the contact page and into the markup of the policy. The other two pages each
 * have a button that opens the contact page by its id.
 */
import { shop } from '@plovista/platform/shop';
import { chatLinkAt } from '../../../chat';
import { palette } from '../../../pictures/palette';
import {
  banner,
  button,
  halvornBlock,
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

/**
 * Has to stand above the policy, whose template is filled in while the module loads; reading these
 * constants before they are set would throw. The phone is used both as visible text and after
 * "tel:", so its format must suit both.
 */
const { phone, email } = shop.contact;

/**
 * The colour comes after the spread, so it wins over a background that screen may bring.
 */
const white = { ...screen, backgroundColor: '#FFFFFF' };

/** Its data is the customer who asks. */
export const contact: Page = ({ origin, picture }) => ({
  title: 'Contact us',
  attributes: white,
  blocks: [
    halvornBlock('contact-page-title', {
      image: { url: `${origin}/shopify/files/talk-to-us-title-1044x341.webp` },
      description: 'Our stylists know every cloth and every cut. They answer from ten to seven, every day.',
    }),
    space(40),
    halvornBlock('contact-details', {
      title: "How can we help{{blockItem.firstName ? ', ' + blockItem.firstName : ''}}?",
      phone_number: phone,
      email,
      whatsapp_url: chatLinkAt(origin),
    }),
    space(56),
    halvornBlock('alterations-request', {
      image: { url: picture('tape-measure', { width: 860, height: 1000 }).url },
      title: 'Something that doesn’t sit right?',
      phone_number: phone,
      whatsapp_number: chatLinkAt(origin),
      email,
    }),
    halvornBlock('contact-address', {
      title: 'Where we are',
      address: `<p>Halvorn Clothing Pvt. Ltd.<br>3 Rope Walk Lane, Kala Ghoda<br>Mumbai 400001</p><p><a href="https://${shop.webDomain}">${shop.webDomain}</a></p>`,
      officer_title: 'If we could not help',
      details: `<p><b>Anjali Deshpande</b>, grievance officer</p><p>She answers within two working days: <a href="mailto:${email}">${email}</a></p>`,
    }),
  ],
});

/**
 * Pairs of heading and text, in the order shown. "as const" makes each pair a tuple of fixed
 * length, so the type check notices when stylist unpacks a pair that lacks its text.
 */
const visit = [
  ['The shop comes along', 'Cloths to touch, garments to try on, and a tape measure.'],
  ['Nobody is in a hurry', 'An hour or so, for your measurements and for what your wardrobe lacks.'],
  ['The fee comes back', 'It comes off your first order.'],
] as const;

/**
 * flatMap unfolds each pair into a subtitle and a paragraph, so the three pairs reach panel as six
 * blocks in a row and not as nested lists. The second button names the contact page by
 * 'Z29QRa3Sx6', the key that it has in the retailer's index; the two must change together.
 */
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

/** As an editor writes it. */
const policy = `
<p>A garment that doesn’t fit isn’t finished. Here is what we do about it, and until when.</p>
<p><span>Alterations</span></p>
<p>They are free for 30 days. Bring the garment to <a href="/pages/stores">one of our stores</a>, or have it picked up at home. The tailor takes your measurements again, and keeps them.</p>
<p><span>Exchanges</span></p>
<p>These are free for 30 days, too.</p>
<ul>
<li>What was cut for you is altered until it fits, or made once more.</li>
<li>Ready-to-wear pieces come back unworn, with their hangtag in place.</li>
</ul>
<p><span>Refunds</span></p>
<p>They go back the way you have paid, within a week. The fine print stands in our <a href="/pages/terms-conditions">terms</a>.</p>
<p><span>Questions</span></p>
<p>Write to <a href="mailto:${email}">${email}</a> or call <a href="tel:${phone}">${phone}</a>, from ten to seven.</p>`;

/**
 * The policy is one string of HTML, already filled in when the module loads. What differs from
 * call to call is the address of the title image, which starts with the desk's origin.
 */
export const alterations: Page = ({ origin }) => ({
  title: 'Alterations, exchanges and refunds',
  attributes: white,
  blocks: [
    halvornBlock('alterations-page-title', {
      image: { url: `${origin}/shopify/files/alterations-exchanges-and-refunds-title-1080x520.webp` },
    }),
    halvornBlock('alterations-page-description', { description: policy }),
    space(12),
    button('Talk to us', openPage('Z29QRa3Sx6', 'Contact us')),
    space(24),
  ],
});
