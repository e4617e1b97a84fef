/*
 * Gathers what the product page shows besides the product: payment logos, image sizes, contact
 * details and return rules. Some values are HTML text, others plain lists.
 */
import shop from '../../shop.json';
import { image } from '../media';

const { contact } = shop;

/** In points of a screen 360 points wide. */
const logo = { width: 42, height: 28 };

/**
 * Pictures are requested at four times the size shown, 168 by 112 for 42 by 28, while the size
 * itself is passed on as text.
 */
export const paymentMethods = ['card', 'debit', 'bank', 'wallet', 'cash'].map((name) => ({
  image: image(`payment-${name}-logo`, logo.width * 4, logo.height * 4),
  width: String(logo.width),
  height: String(logo.height),
}));

const imageSize = (title: string, image_height: string) => ({ title, image_width: '', image_height });

export const imageSizes = [
  imageSize('Single Product Collection', '460'),
  imageSize('Grid Product Collection', '460'),
  imageSize('Multiple Products Collection', '170'),
];

export const sellerAddress =
  'Halvorn Company</br>12 Weavers Lane</br>Old Mill District</br>Mumbai 400 000</br>India</br>';

export const supportEmail = `<a href="mailto:${contact.email}">${contact.email}</a>`;

/**
 * Feeds both exports below, so an edit here changes the list and the HTML alike, in the same
 * order.
 */
const returnRules = [
  'Alterations, exchanges and refunds are free for 30 days from delivery.',
  'Bring the garment to a store, or have it picked up at home within those 30 days.',
  'After 30 days an alteration has a flat fee, which depends on the work.',
  'Ready-to-wear garments are taken back with their hangtag in place.',
  'The length of a ready-to-wear garment can be altered in our stores.',
  'Refunds reach you within 7 days of the garment reaching us.',
  'Orders delivered outside India can’t be altered, exchanged or refunded.',
];

export const exchanges = returnRules.map((exchangesLabel) => ({ exchangesLabel }));

/**
 * Joining with an empty string keeps out the commas that an array would otherwise put between the
 * items.
 */
export const returnPolicy = `<ul>${returnRules.map((rule) => `<li>${rule}</li>`).join('')}</ul>`;
