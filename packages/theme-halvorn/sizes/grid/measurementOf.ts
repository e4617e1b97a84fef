import { alwaysSewn, designTypeOf, type Garment } from '../garment';
import type { Measurement } from '../profiles/createMeasurement';

const categories: Readonly<Record<string, string>> = {
  shirt: 'Shirts',
  pants: 'Pants',
  jeans: 'Jeans',
  'dress pants': 'DRESS_PANTS',
  'neapolitan dress pants': 'NEAPOLITAN_DRESS_PANTS',
  chinos: 'Chinos',
  't-shirts': 'TShirts',
  jackets: 'Jackets',
  knitpants: 'Knitpants',
  smartpants: 'SMARTPANTS',
  'linen pants': 'LINEN_PANTS',
  'stretch denim': 'STRETCH_DENIM',
  'rigid denim': 'RIGID_DENIM',
  'casual chinos': 'CASUAL_CHINOS',
  bundi: 'BUNDI',
  sweatshirts: 'Sweatshirts',
  joggers: 'Joggers',
  'pleated chinos': 'PLEATED_CHINOS',
  'lounge pants': 'LOUNGE_PANTS',
  'washed shorts': 'WASHED_SHORTS',
  'linen shorts': 'LINEN_SHORTS',
  'lounge shorts': 'LOUNGE_SHORTS',
  'fatigue pants': 'FATIGUE_PANTS',
  shackets: 'SHACKETS',
};

/** The retailer's code for a garment, given in lower case. One that has no code goes by its own name. */
export const getCreateMeasurementCategory = (garment: string): string =>
  Object.hasOwn(categories, garment) ? (categories[garment] ?? garment) : garment;

const inLowerCase = ['T-Shirts', 'Sweatshirts', 'Joggers', 'Linen Shorts', 'Washed Shorts', 'Lounge Shorts'];

/** How the sizing service calls the sizes of shirts that are sewn to measure. */
export const letters: Readonly<Record<string, string>> = {
  36: 'xs',
  38: 's',
  40: 'm',
  42: 'l',
  44: 'xl',
  46: 'xxl',
  48: 'xxxl',
  50: '4xl',
  52: '5xl',
  54: '6xl',
  56: '7xl',
};

/** How a garment is made, as the retailer's services want to hear it; its type is given in lower case, too. */
export function designTypeFor(garment: Garment, type: string): string | undefined {
  if (alwaysSewn.includes(type)) return 'CUSTOM_DESIGN';
  return garment.global_meta_custom_attributes ? designTypeOf(garment) : '';
}

function standardSize(size: string, productType: string, isReadyMade: boolean): string | undefined {
  if (productType === 'Shirt' && !isReadyMade) return letters[size];
  return inLowerCase.includes(productType) ? size.toLowerCase() : size;
}

interface Make {
  isReadyMade: boolean;
  /** The product says of itself that it is ready to wear. */
  showReadyMadeTag: boolean;
}

/** What the sizing service is told when a size is picked; nothing for a product that doesn't say what it is. */
export function measurementOf(
  size: string,
  garment: Garment,
  { isReadyMade, showReadyMadeTag }: Make,
): Measurement | undefined {
  const { productType } = garment;
  if (!productType) return undefined;
  const type = productType.toLowerCase();
  return {
    category: getCreateMeasurementCategory(type),
    designType: designTypeFor(garment, type),
    stdSize: standardSize(size, productType, isReadyMade),
    ...(showReadyMadeTag && { type: 'CUSTOM' }),
  };
}
