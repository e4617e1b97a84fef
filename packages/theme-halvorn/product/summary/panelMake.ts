import type { ProductRecord } from '@plovista/shopify/data/catalogue/productRecord';

interface Tags {
  /** Those that make a garment a finished one; none are needed where all of them are. */
  ready?: string[] | 'all';
  custom?: string[];
}

const hemmed = ['product type_hemming', 'product type-hemming'];
const semiStitched = ['product type_semi-stitched', 'product type-semi-stitched'];
const trousers: Tags = { custom: semiStitched };
const finishedForYou: Tags = { ready: hemmed, custom: semiStitched };

const tagsByType: Readonly<Record<string, Tags>> = {
  shirt: {
    ready: ['product type-ready-to-wear'],
    custom: ['product type-pre-designed', 'product type_customisable', 'product type-customisable'],
  },
  jeans: { ready: hemmed },
  jackets: finishedForYou,
  'casual chinos': finishedForYou,
  'dress pants': trousers,
  chinos: trousers,
  'neapolitan dress pants': trousers,
  't-shirts': { ready: 'all' },
  smartpants: { ready: 'all' },
  'linen pants': { ready: 'all' },
};

/** How a garment is made, as the panel above the way into the bag says it; heads, details and cards have their own rules. */
export function panelMake({ productType = '', tags = [] }: Partial<ProductRecord>): string | undefined {
  const type = productType.toLowerCase();
  const { ready = [], custom = [] } = (Object.hasOwn(tagsByType, type) && tagsByType[type]) || {};
  const hasOneOf = (wanted: string[]) => tags.some((tag) => wanted.includes(tag.toLowerCase()));
  if (ready === 'all' || hasOneOf(ready)) return 'Ready-Made';
  return hasOneOf(custom) ? 'Custom-Made' : undefined;
}
