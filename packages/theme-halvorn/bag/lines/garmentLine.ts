import type { ShopifyCartLine } from '@plovista/shopify/data/client/documents/types';
import { isReadyToWear } from '../../sizes/garment';
import { letters } from '../../sizes/grid/measurementOf';
import type { RecommendedSizeResult } from '../../sizes/profiles/isSizoraSaved';
import { attributeOf, isGift, sizeKey } from '../rules/lineAttributes';
import { homeVisitSku, isMembershipLine } from '../rules/offers';

export type GarmentLine = Pick<ShopifyCartLine, 'attributes' | 'quantity'> & {
  merchandise: Pick<ShopifyCartLine['merchandise'], 'title' | 'sku'> & {
    product: Pick<ShopifyCartLine['merchandise']['product'], 'id' | 'productType' | 'tags'>;
  };
};

/** What can be done with a line besides removing it. */
export type LineControl =
  'VIEW CUSTOMISATIONS' | 'ADD CUSTOMISATIONS' | 'EDIT SIZE' | 'VIEW APPOINTMENT DETAILS' | 'VIEW DETAILS';

const neverDesigned = ['Bundi', 'T-Shirts', 'Jackets', 'Gift Card', 'membership'];
const customisableTags = ['product type-customisable', 'product type_customisable'];

export function describeLine({ attributes, merchandise }: GarmentLine) {
  const { productType, tags } = merchandise.product;
  const isGiftCard = productType === 'Gift Card';
  const isHomeVisit = merchandise.sku === homeVisitSku;
  const isReady = isReadyToWear(merchandise.product);
  const isCustomised = Boolean(attributeOf(attributes, '_customized_attributes'));
  const isSent = isGiftCard && attributes.some(({ key }) => key === 'Recipient email');
  const mayBeDesigned =
    productType === 'Shirt'
      ? tags.some((tag) => customisableTags.includes(tag.toLowerCase()))
      : !(isReady || isHomeVisit || neverDesigned.includes(productType));

  const design = (): LineControl | undefined => {
    if (isCustomised) return 'VIEW CUSTOMISATIONS';
    // A line that is changed is a bought one, and the gift would come once more.
    if (isGift(attributes)) return undefined;
    if (mayBeDesigned) return 'ADD CUSTOMISATIONS';
    return isReady && !isSent ? 'EDIT SIZE' : undefined;
  };
  const controls: (LineControl | undefined)[] = [
    design(),
    isHomeVisit ? 'VIEW APPOINTMENT DETAILS' : undefined,
    isSent ? 'VIEW DETAILS' : undefined,
  ];
  return {
    isReady,
    isCustomised,
    isShipped: !(isGiftCard || isHomeVisit || isMembershipLine(merchandise)),
    controls: controls.filter((control) => control !== undefined),
  };
}

/** The collar of a shirt by its letter, such as 40 for M; nothing for a size that has none. */
const collarOf = (letter: string): string | undefined =>
  Object.keys(letters).find((collar) => letters[collar] === letter.toLowerCase());

type Recommendation = Pick<RecommendedSizeResult, 'size' | 'fitProfiles'>;

/**
 * The size that the shop is told with the order, as the garment's variants name it. The shopper may have picked another
 * one for such garments since; it counts only for a line that has none.
 */
export function sizeOfLine(
  { attributes, merchandise: { product } }: GarmentLine,
  recommendation?: Recommendation | null,
): string {
  const size = attributeOf(attributes, sizeKey(product.productType)) || recommendation?.size || '';
  return (product.productType === 'Shirt' && collarOf(size)) || size;
}

/** A garment in one line of words, such as "Custom  |  Navy  |  40  |  QTY: 1". */
export function summaryOf(line: GarmentLine, recommendation?: Recommendation | null): string {
  const { attributes, quantity, merchandise } = line;
  const { product, title } = merchandise;
  const [colour = '', variantSize = ''] = title === 'Default Title' ? [] : title.split(' / ');
  const isReady = isReadyToWear(product);
  const fit = (attributeOf(attributes, 'type') ?? recommendation?.fitProfiles.type ?? '').toUpperCase();
  const size = isReady ? variantSize : sizeOfLine(line, recommendation);

  const make = isReady ? undefined : { CUSTOM: 'Custom', STANDARD: 'Standard' }[fit];
  const isColour = colour && (isReady || (make && !/^\d+$/.test(colour)));
  return [make, isColour && colour, size, quantity > 0 && `QTY: ${quantity}`].filter(Boolean).join('  |  ');
}
