import { letters } from '../../sizes/grid/measurementOf';

/** What a line of a bag or of an order says under a name. */
export const attributeOf = (
  attributes: readonly { key: string; value?: string | null }[] | undefined,
  wanted: string,
): string | undefined => attributes?.find(({ key }) => key === wanted)?.value ?? undefined;

/** The attribute of a line that holds its size. */
export const sizeKey = (productType: string): string => (productType === 'Shirt' ? '_Shirt Size?' : '_Size?');

/** A size as the lines of garments that are sewn or finished for a customer have it. Collars go by letters. */
export const sizeText = (productType: string, size: string): string =>
  (productType === 'Shirt' && letters[size]) || size;
