import { randomText } from '@plovista/platform/randomText';
import type { AttributeInput } from '@shopify/hydrogen-react/storefront-api-types';

const name = '_bag';

/** Tells a cart from all others. An order has that of the cart which it was made of. */
export const markOf = (attributes: readonly { key: string; value?: string | null }[]): string | undefined =>
  attributes.find(({ key }) => key === name)?.value || undefined;

/** What a cart is to have as attributes, with its mark. One without gets one. */
export const withMark = (attributes: AttributeInput[], mark = randomText(12)): AttributeInput[] => [
  ...attributes.filter(({ key }) => key !== name),
  { key: name, value: mark },
];
