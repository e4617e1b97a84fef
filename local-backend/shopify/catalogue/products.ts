/*
 * Builds the shop's complete product list from two sources, the wardrobe's drafts and the
 * specials, which are first brought into the same draft form.
 */
import { type Special, specials } from '../data/specials';
import { rupees } from '../money';
import { daysFrom, moment } from '../time';
import { picture } from './pictures';
import { type Draft, productFrom } from './product';
import type { Product } from './records';
import { wardrobe } from './wardrobe';

/**
 * Defaults stand before the spread, so a special can override them; what follows it is fixed.
 */
const specialDraft = (
  { description, picture: file, option, price, ...special }: Special,
  now: Date,
): Draft => ({
  vendor: 'Halvorn',
  tags: [],
  metafields: {},
  ...special,
  descriptionHtml: `<p>${description}</p>`,
  createdAt: moment(daysFrom(now, -400)),
  images: [picture(file, null, 'square')],
  options: [
    option
      ? { name: option.name, values: Object.keys(option.prices) }
      : { name: 'Title', values: ['Default Title'] },
  ],
  // Looks up the price of the chosen value and falls back to the special's own price, which also
  // serves specials without an option.
  price: ([choice]) => rupees(option?.prices[choice?.value ?? ''] ?? price),
  stock: () => 1000,
  requiresShipping: false,
});

export const createProducts = (now: Date): Product[] =>
  [...wardrobe(now), ...specials.map((special) => specialDraft(special, now))].map(productFrom);
