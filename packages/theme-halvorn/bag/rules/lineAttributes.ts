import type { AttributeInput } from '@shopify/hydrogen-react/storefront-api-types';
import { letters } from '../../sizes/grid/measurementOf';

type Attributes = readonly { key: string; value?: string | null }[] | undefined;

/** What a line of a bag or of an order says under a name. */
export const attributeOf = (attributes: Attributes, wanted: string): string | undefined =>
  attributes?.find(({ key }) => key === wanted)?.value ?? undefined;

const giftKeys = ['plovista_free_gift', 'plovista_buy_x_get_y'];

/** Whether the shop has put the line in, for nothing. */
export const isGift = (attributes: Attributes): boolean =>
  attributes?.some(({ key }) => giftKeys.includes(key)) ?? false;

/** The attribute of a line that holds the customer's own measures. */
export const measuresKey = 'customSize';

/**
 * A line's attributes with what is new of its garment laid over them. One's own measures go when the garment now comes in a
 * standard size.
 */
export function renewAttributes(own: AttributeInput[], changed: AttributeInput[]): AttributeInput[] {
  const isStandard = attributeOf(changed, 'type') === 'standard';
  const kept = own.filter(
    ({ key }) => attributeOf(changed, key) === undefined && !(isStandard && key === measuresKey),
  );
  return [...kept, ...changed];
}

/** The attribute of a line that holds its size. */
export const sizeKey = (productType: string): string => (productType === 'Shirt' ? '_Shirt Size?' : '_Size?');

/** A size as the lines of garments that are sewn or finished for a customer have it. Collars go by letters. */
export const sizeText = (productType: string, size: string): string =>
  (productType === 'Shirt' && letters[size]) || size;
