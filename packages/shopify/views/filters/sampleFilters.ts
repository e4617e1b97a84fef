/** What the filter views show. */
export const sampleFilters = [
  'S',
  'M',
  'L',
  'Black',
  'White',
  'Shirt',
  'T-Shirt',
  'Jeans',
  'Dress',
  'Sneakers',
  'Boots',
  'Formal',
  'Casual',
];

/** A shade of a six-digit colour, by two digits of opacity; nothing of no colour. */
export const tint = (color: string, opacity: string): string | undefined =>
  color ? `${color}${opacity}` : undefined;

export interface FilterAttributes {
  /** A number sign and six digits. */
  themeColor?: string;
}
