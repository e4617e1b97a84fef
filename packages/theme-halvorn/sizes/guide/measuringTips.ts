import { serviceUrl } from '@plovista/platform/endpoints';

interface MeasuringTip {
  label: string;
  image: string;
  description: string;
}

/** What a picture shows: a garment, and the place at which a tape lies across it. */
const picture = (garment: string, place: string): string =>
  `${serviceUrl('shopify')}/files/${garment}-measured-${place}-1074x1050.jpg`;

const between = '\nIf you are in between sizes, take the larger one.';

const chest =
  'Lay the garment flat. Measure from the bottom of one armhole to the bottom of the other, then double it.';
const waistBelow = (inches: number) =>
  `Lay the garment flat. Measure straight across, ${inches} inches below the armhole, then double it.`;
const waistband =
  'Lay the waistband flat, its front and back in line. Measure straight across, then double it.';
const hip = 'Measure across between the side seams, 3 inches above the crotch, then double it.';

const top = (garment: string, waist: number, ending = ''): MeasuringTip[] => [
  { label: 'CHEST', image: picture(garment, 'chest'), description: chest + ending },
  { label: 'WAIST', image: picture(garment, 'waist'), description: waistBelow(waist) + ending },
];
const bottom = (garment: string): MeasuringTip[] => [
  { label: 'WAIST', image: picture(garment, 'waist'), description: waistband + between },
  { label: 'HIP', image: picture(garment, 'hip'), description: hip },
];

export const ShacketsMeasuringTips = top('overshirt-corduroy-tobacco', 6);
export const BundiMeasuringTips = top('bundi-linen-ecru', 6);
export const SweatshirtsMeasuringTips = top('jumper-slate', 8, between);
export const PleatedChinosMeasuringTips = bottom('trousers-khaki');
export const LoungePantsMeasuringTips = bottom('trousers-linen-sage');
export const JoggersMeasuringTips = bottom('chinos-charcoal');
export const LinenShortsMeasuringTips = bottom('shorts-linen-sand');

const jeans = bottom('jeans-denim-indigo');

const shirt = (place: string) => picture('shirt-oxford-sky', place);
const shirtTips: MeasuringTip[] = [
  {
    label: 'COLLAR',
    image: picture('shirt-oxford-sky-detail', 'neck'),
    description: 'Unbutton the collar. Measure between the two points where it meets the collar band.',
  },
  {
    label: 'CHEST',
    image: shirt('chest'),
    description:
      'Button the shirt and lay it flat. Measure from armhole to armhole, straight across, then double it.',
  },
  {
    label: 'WAIST',
    image: shirt('waist'),
    description: 'Put the tape 8 inches below each armhole. Measure straight across, then double it.',
  },
];
const shirtLength: MeasuringTip = {
  label: 'SHIRT LENGTH',
  image: shirt('length'),
  description:
    'Start where the shoulder seam meets the collar, and measure down to where you want the shirt to end.',
};
const shoulder: MeasuringTip = {
  label: 'SHOULDER',
  image: shirt('shoulder'),
  description:
    'Lay the shirt flat on its front. Start 1 inch below the tip of one shoulder, and measure across to the same point on the other side.',
};

/** By product type, as the shop writes it. */
const tips: Readonly<Record<string, MeasuringTip[]>> = {
  Shackets: ShacketsMeasuringTips,
  'Linen Shorts': LinenShortsMeasuringTips,
  'Washed Shorts': LinenShortsMeasuringTips,
  'Lounge Shorts': LinenShortsMeasuringTips,
  'Pleated Chinos': PleatedChinosMeasuringTips,
  'Lounge Pants': LoungePantsMeasuringTips,
  Sweatshirts: SweatshirtsMeasuringTips,
  Joggers: JoggersMeasuringTips,
  Bundi: BundiMeasuringTips,
  'T-Shirts': top('tee-white', 9, between),
  Jackets: top('jacket-hopsack-navy', 6),
  Chinos: bottom('chinos-khaki'),
  'Casual Chinos': bottom('chinos-sand'),
  'Neapolitan Dress Pants': bottom('trousers-linen-sand'),
  'Dress Pants': bottom('trousers-worsted-charcoal'),
  Smartpants: bottom('chinos-navy'),
  Jeans: jeans,
  'Stretch Denim': jeans,
  'Rigid Denim': jeans,
  'Linen Pants': LoungePantsMeasuringTips,
  'Fatigue Pants': LoungePantsMeasuringTips,
};

/** How the garment's measures are taken, in the order of its size table. */
export const chooseTips = (productType = '', fit = ''): MeasuringTip[] =>
  tips[productType] ?? [...shirtTips, productType === 'Shirt' && !fit ? shoulder : shirtLength];
