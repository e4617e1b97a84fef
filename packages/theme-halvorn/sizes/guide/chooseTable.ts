import type { SizeTable } from './sizeTables';
import * as tables from './sizeTables';

type ByType = Readonly<Record<string, SizeTable>>;

const ofAnyFit: ByType = {
  Shackets: tables.sizeTypeShackets,
  'Linen Shorts': tables.sizeTypeLinenShorts,
  'Washed Shorts': tables.sizeTypeWashedShorts,
  'Lounge Shorts': tables.sizeTypeLongeShorts,
  'Fatigue Pants': tables.sizeTypeFatiguePants,
  Joggers: tables.sizeTypeJoggers,
  Sweatshirts: tables.sizeTypeSweatshirts,
};

const withoutFit: ByType = {
  Shirt: tables.sizeTypeShirt,
  Bundi: tables.sizeTypeBundi,
  'Dress Pants': tables.sizeTypeDressPants,
  'Neapolitan Dress Pants': tables.sizeTypeNeapolitanPants,
  Chinos: tables.sizeTypeChinos,
  'Casual Chinos': tables.sizeTypeCasualChinos,
  Jeans: tables.sizeTypeStretchJeans,
  'Stretch Denim': tables.sizeTypeStretchJeans,
  'Rigid Denim': tables.sizeTypeRigidJeans,
  'Linen Pants': tables.sizeTypeLinenPants,
  Jackets: tables.sizeTypeJackets,
  'T-Shirts': tables.sizeTypeTShirts,
};

/** By garment and fit. */
const ofFit: Readonly<Record<string, ByType>> = {
  Smartpants: {
    Tailored: tables.sizeTypeTailoredSmartpants,
    Slim: tables.sizeTypeTailoredSmartpants,
    Relaxed: tables.sizeTypeRelaxedSmartpants,
  },
  Shirt: { Tailored: tables.sizeTailoredFit },
};

const fitOfAnyGarment: ByType = {
  Structured: tables.sizeStructuredFit,
  Oversized: tables.sizeOversizedFit,
};

const ofJacket: ByType = {
  'Ripstop Jacket': tables.sizeRipstopFit,
  'Linen Bomber': tables.sizeLinenBomberFit,
};

const otherwise: ByType = {
  'Pleated Chinos': tables.sizePleatedChinosFit,
  'Lounge Pants': tables.sizeLoungePantsFit,
};

/** The size table of a garment. Its type counts as the shop writes it. */
export const chooseTable = (productType = '', fit = ''): SizeTable =>
  ofAnyFit[productType] ??
  (fit ? undefined : withoutFit[productType]) ??
  ofFit[productType]?.[fit] ??
  fitOfAnyGarment[fit] ??
  (productType === 'Jackets' ? ofJacket[fit] : undefined) ??
  otherwise[productType] ??
  tables.sizeRelaxedFit;

const trousers = [
  'Dress Pants',
  'Pleated Chinos',
  'Lounge Pants',
  'Neapolitan Dress Pants',
  'Chinos',
  'Casual Chinos',
  'Jeans',
  'Stretch Denim',
  'Rigid Denim',
  'Linen Pants',
  'Fatigue Pants',
];

const relaxedByWaist = ['Joggers', 'Linen Shorts', 'Washed Shorts', 'Lounge Shorts'];

const shirtTip = (fit: string, size = 'larger') =>
  `Our shirts are minimal, classic and stylish. If you like ${fit} fit, pick the size you usually buy. If unsure, <strong>always select a ${size} size.</strong>`;
const trousersTip =
  "Get a tailored fit by picking your waist size followed by your height. If you're in-between sizes, <strong>select a larger size.</strong>";

/** How to choose among a garment's sizes, as HTML. */
export function chooseFitTip(type = '', fit = ''): string {
  if (type === 'Shackets') {
    return 'Get a relaxed fit shacket by picking your standard shirt for a relaxed look.';
  }
  if (relaxedByWaist.includes(type)) {
    return 'Get a relaxed fit by picking your waist size followed by your height.  For a relaxed look, pick your usual size.';
  }
  if (type === 'Sweatshirts') {
    return 'This is a relaxed fit sweatshirt. For a relaxed look, pick your usual size.';
  }
  if (type === 'Smartpants' && ['Tailored', 'Relaxed', 'Slim'].includes(fit)) return trousersTip;
  if (fit === 'Tailored' || (!fit && type === 'Shirt')) return shirtTip('a tailored');
  if (fit === 'Structured' && type === 'Shirt') return shirtTip('a structured');
  if (fit === 'Oversized' && type === 'Shirt') return shirtTip('an oversized', 'smaller');
  if (type === 'Jackets') {
    return 'Get a tailored jacket by picking your standard shirt size for a well fitted look.';
  }
  if (type === 'Bundi') {
    return 'Get a tailored jacket by picking your standard shirt for a well fitted look.';
  }
  if (!fit && trousers.includes(type)) return trousersTip;
  if (!fit && type === 'T-Shirts') {
    return 'This is a classic fit t-shirt. For a tailored look, pick your usual size.';
  }
  return shirtTip('a relaxed');
}
