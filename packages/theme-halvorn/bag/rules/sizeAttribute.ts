import { letters } from '../../sizes/grid/measurementOf';

/** The attribute of a line that holds its size. */
export const sizeKey = (productType: string): string => (productType === 'Shirt' ? '_Shirt Size?' : '_Size?');

/** A size as the lines of garments that are sewn or finished for a customer have it. Collars go by letters. */
export const sizeText = (productType: string, size: string): string =>
  (productType === 'Shirt' && letters[size]) || size;
