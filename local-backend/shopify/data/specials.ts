/*
 * Lists what the shop sells besides garments: memberships, services, the gift card and a bespoke
 * commission. Some numbers are taken from the ids in shop.json, so that the products here and the
 * ids there agree; the others are written out. The membership and the gift card point to
 * metaobjects by ids made from the keys of `privileges` and `steps`, so an entry added to either
 * table shows up here by itself.
 */
import ids from '../../../shop.json';
import type { Values } from '../catalogue/metafields';
import { metaobjectId } from '../ids';
import { privileges, steps } from './metaobjects';

/** Something that the shop sells and that is not a garment. */
export interface Special {
  /** The number at the end of its id. */
  number: number;
  title: string;
  productType: string;
  description: string;
  picture: string;
  sku: string;
  /**
   * In whole rupees, as the gift card's denominations show.
   */
  price: number;
  /**
   * The keys of `prices` are the names of the values, each with its own price. savedBag.ts asks
   * for the variant ₹2500 by that name, so the spelling has to stay the same in both.
   */
  option?: { name: string; prices: Record<string, number> };
  tags?: readonly string[];
  shipped?: boolean;
  metafields?: Values;
}

/**
 * Reads the last three characters, so an id ending in 012 gives 12. The id needs three digits at
 * its end: a letter or a slash among them gives NaN, and of 1007 only 7 would be left.
 */
const numberIn = (id: string) => Number(id.slice(-3));

/**
 * No two entries may end up with the same number, as it goes into the id. Before writing out a new
 * one beside 4 and 5, compare it with the endings in shop.json.
 */
export const specials: readonly Special[] = [
  {
    number: numberIn(ids.catalogue.membership),
    title: 'The Outfit Membership',
    productType: 'membership',
    description: 'A year of member prices, free alterations and first choice of new cloth.',
    picture: 'membership-card-navy',
    sku: 'OUTFIT',
    price: 990,
    metafields: {
      'custom.accordions': Object.keys(privileges).map((handle) => metaobjectId('privilege', handle)),
    },
  },
  {
    number: numberIn(ids.catalogue.webMembership),
    title: 'The Outfit Membership (web)',
    productType: 'membership',
    description: 'The same membership, as the web shop sells it.',
    picture: 'membership-card-navy',
    sku: 'OUTFIT-WEB',
    price: 990,
  },
  {
    number: numberIn(ids.catalogue.hiddenProduct),
    title: 'Alteration',
    productType: 'Service',
    description: 'Added by our tailors when a garment comes back for a change.',
    picture: 'tape-measure-sand',
    sku: 'ALTER',
    price: 250,
    metafields: { 'plovista.hide_product_status': true },
  },
  {
    number: 4,
    title: 'Gift Card',
    productType: 'Gift Card',
    description:
      'For someone who would rather choose the cloth himself. It arrives by e-mail, on the day you say.',
    picture: 'gift-card-terracotta',
    sku: 'GIFT',
    price: 1000,
    option: {
      name: 'Denominations',
      prices: { '₹1000': 1000, '₹2500': 2500, '₹5000': 5000, '₹10000': 10000 },
    },
    tags: ['Gift'],
    metafields: {
      'custom.how_it_works_steps': Object.keys(steps).map((handle) => metaobjectId('how_it_works', handle)),
    },
  },
  {
    number: 5,
    title: 'Bespoke Commission',
    productType: 'Shirt',
    description: 'A pattern drafted for you alone. Your tailor adds it to your bag after the fitting.',
    picture: 'shirt-poplin-white',
    sku: 'BESPOKE',
    price: 7500,
    metafields: { 'custom.bespoke': true },
  },
  {
    number: numberIn(ids.catalogue.homeVisit),
    title: 'Home Visit',
    productType: 'Service',
    description:
      'A stylist comes to you with swatches and a tape measure. The fee comes off your first order.',
    picture: 'tape-measure-sage',
    sku: 'ZELMO',
    price: 750,
    // Nobody carries a visit in a bag.
    tags: ['_plovista_buy_now_only'],
  },
];
