const readyMadeTypes = ['t-shirts', 'smartpants', 'linen pants'];
const readyMadeTags = ['Product Type-ready-to-wear', 'Product Type-Hemming'];
const customMadeTags = [
  'Product Type_Customisable',
  'Product Type-Pre-Designed',
  'Product Type-Semi-Stitched',
];

interface MadeProduct {
  productType?: string;
  tags?: string[];
}

/** How a garment is made, as the head of its page says it. Cards and panels have rules of their own. */
export function productMake({ productType = '', tags = [] }: MadeProduct): string | undefined {
  const isReadyMadeType = readyMadeTypes.includes(productType.toLowerCase());
  const hasOneOf = (names: string[]) => names.some((name) => tags.includes(name));
  if (hasOneOf(readyMadeTags)) return 'Ready-Made';
  if (isReadyMadeType) return 'Ready-Made';
  return hasOneOf(customMadeTags) ? 'Custom-Made' : undefined;
}
