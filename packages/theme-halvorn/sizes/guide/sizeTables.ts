/*
 * How large garments are, in inches. The measures of a table stand in the order of the garment's measuring tips, so that
 * the heading of each leads to its tip.
 */

export interface SizeCell {
  label: string;
  /** Set where the label is a measure. */
  size?: number;
  /** The label is the name of a size. */
  isSize?: boolean;
}

/** Columns, each from its heading down. The first one names the sizes. */
export type SizeTable = readonly (readonly SizeCell[])[];

const table = (sizes: string, measures: Readonly<Record<string, readonly number[]>>): SizeTable => [
  ['SIZE', ...sizes.split(' ')].map((label) => ({ label, isSize: true })),
  ...Object.entries(measures).map(([label, values]) => [
    { label },
    ...values.map((size) => ({ label: String(size), size })),
  ]),
];

const letters = 'XS S M L XL XXL';
const chests = '36 38 40 42 44 46';
const waists = '28 30 32 34 36 38 40 42 46 48 50';
const shelfWaists = '28 30 32 34 36 38 40';

const collar = [14.5, 15, 15.5, 16, 16.5, 17.5];

// Shirts.
export const sizeTypeShirt = table(chests, {
  COLLAR: collar,
  CHEST: [39, 41, 43, 45, 47, 50],
  WAIST: [36, 38, 40, 42.5, 45, 48],
  SHOULDER: [17, 17.5, 18, 18.75, 19.5, 20.25],
});
export const sizeTailoredFit = table(letters, {
  COLLAR: collar,
  CHEST: [39, 41, 43, 45, 47, 50],
  WAIST: [36, 38, 40, 42.5, 45, 48],
  'SHIRT LENGTH': [28.5, 29, 29.5, 30.25, 31, 31.5],
});
export const sizeStructuredFit = table(letters, {
  COLLAR: collar,
  CHEST: [40, 42, 44, 46, 48, 51],
  WAIST: [38, 40, 42, 44.5, 47, 50],
  'SHIRT LENGTH': [28, 28.5, 29, 29.75, 30.5, 31],
});
export const sizeRelaxedFit = table(letters, {
  COLLAR: collar,
  CHEST: [41, 43, 45, 47.5, 50, 53],
  WAIST: [40, 42, 44, 46.5, 49, 52],
  'SHIRT LENGTH': [27.5, 28, 28.5, 29.25, 30, 30.5],
});
export const sizeOversizedFit = table(letters, {
  COLLAR: collar,
  CHEST: [44, 46, 48, 50.5, 53, 56],
  WAIST: [43, 45, 47, 49.5, 52, 55],
  'SHIRT LENGTH': [28, 28.5, 29, 29.75, 30.5, 31],
});

// Other things for the upper half.
export const sizeTypeShackets = table(letters, {
  CHEST: [42, 44, 46, 48.5, 51, 54],
  WAIST: [41, 43, 45, 47.5, 50, 53],
});
export const sizeTypeTShirts = table(letters, {
  CHEST: [36, 38, 40, 42.5, 45, 48],
  WAIST: [35, 37, 39, 41.5, 44, 47],
});
export const sizeTypeSweatshirts = table(letters, {
  CHEST: [40, 42, 44, 46.5, 49, 52],
  WAIST: [38, 40, 42, 44.5, 47, 50],
});
export const sizeTypeBundi = table(chests, {
  CHEST: [38.5, 40.5, 42.5, 44.5, 46.5, 48.5],
  WAIST: [35, 37, 39, 41.5, 44, 46.5],
});
export const sizeTypeJackets = table(chests, {
  CHEST: [39.5, 41.5, 43.5, 45.5, 47.5, 49.5],
  WAIST: [36, 38, 40, 42.5, 45, 47.5],
});
export const sizeRipstopFit = table(letters, {
  CHEST: [41, 43, 45, 47.5, 50, 53],
  WAIST: [40, 42, 44, 46.5, 49, 52],
});
export const sizeLinenBomberFit = table(letters, {
  CHEST: [42, 44, 46, 48.5, 51, 54],
  WAIST: [38, 40, 42, 44.5, 47, 50],
});

// Trousers and shorts.
export const sizeTypeDressPants = table(waists, {
  WAIST: [29, 31, 33, 35, 37, 39, 41, 43, 47, 49, 51],
  HIP: [37, 38.5, 40.5, 42, 44, 46, 48, 50, 53.5, 55.5, 57],
});
export const sizeTypeChinos = table(waists, {
  WAIST: [29, 31, 33, 35, 37, 39, 41, 43, 47, 49, 51],
  HIP: [36.5, 38, 40, 41.5, 43.5, 45.5, 47.5, 49.5, 53, 55, 56.5],
});
export const sizeTypeRigidJeans = table(waists, {
  WAIST: [29.5, 31.5, 33.5, 35.5, 37.5, 39.5, 41.5, 43.5, 47.5, 49.5, 51.5],
  HIP: [37, 38.5, 40.5, 42, 44, 46, 48, 50, 53.5, 55.5, 57],
});
export const sizeTypeNeapolitanPants = table('28 30 32 34 36 38', {
  WAIST: [28.5, 30.5, 32.5, 34.5, 36.5, 38.5],
  HIP: [38, 39.5, 41.5, 43, 45, 47],
});
export const sizeTypeCasualChinos = table(shelfWaists, {
  WAIST: [29.5, 31.5, 33.5, 35.5, 37.5, 39.5, 41.5],
  HIP: [37.5, 39, 41, 42.5, 44.5, 46.5, 48.5],
});
export const sizeTypeStretchJeans = table(shelfWaists, {
  WAIST: [28.5, 30.5, 32.5, 34.5, 36.5, 38.5, 40.5],
  HIP: [35.5, 37, 39, 40.5, 42.5, 44.5, 46.5],
});
export const sizeTypeLinenPants = table(shelfWaists, {
  WAIST: [29, 31, 33, 35, 37, 39, 41],
  HIP: [39, 40.5, 42.5, 44, 46, 48, 50],
});
export const sizeTypeTailoredSmartpants = table(shelfWaists, {
  WAIST: [28.5, 30.5, 32.5, 34.5, 36.5, 38.5, 40.5],
  HIP: [36.5, 38, 40, 41.5, 43.5, 45.5, 47.5],
});
export const sizeTypeRelaxedSmartpants = table(shelfWaists, {
  WAIST: [29, 31, 33, 35, 37, 39, 41],
  HIP: [39, 40.5, 42.5, 44, 46, 48, 50],
});
export const sizeTypeFatiguePants = table(shelfWaists, {
  WAIST: [29.5, 31.5, 33.5, 35.5, 37.5, 39.5, 41.5],
  HIP: [40, 41.5, 43.5, 45, 47, 49, 51],
});
export const sizePleatedChinosFit = table(shelfWaists, {
  WAIST: [29, 31, 33, 35, 37, 39, 41],
  HIP: [39.5, 41, 43, 44.5, 46.5, 48.5, 50.5],
});
export const sizeLoungePantsFit = table(letters, {
  WAIST: [27, 29, 31, 33.5, 36, 39],
  HIP: [39, 41, 43, 45.5, 48, 51],
});
export const sizeTypeJoggers = table(letters, {
  WAIST: [27, 29, 31, 33.5, 36, 39],
  HIP: [38, 40, 42, 44.5, 47, 50],
});
export const sizeTypeLinenShorts = table(letters, {
  WAIST: [28, 30, 32, 34.5, 37, 40],
  HIP: [39, 41, 43, 45.5, 48, 51],
});
export const sizeTypeWashedShorts = table(letters, {
  WAIST: [28.5, 30.5, 32.5, 35, 37.5, 40.5],
  HIP: [38.5, 40.5, 42.5, 45, 47.5, 50.5],
});
export const sizeTypeLongeShorts = table(letters, {
  WAIST: [27, 29, 31, 33.5, 36, 39],
  HIP: [39, 41, 43, 45.5, 48, 51],
});
