import type { AttributeInput } from '@shopify/hydrogen-react/storefront-api-types';

type Attributes = readonly { key: string; value?: string | null }[];

/** A line as a cart, a change of it or the older checkout has it. */
export interface MarkedLine {
  attributes?: Attributes;
  customAttributes?: Attributes | null;
}

export const attributesOf = ({ attributes, customAttributes }: MarkedLine): Attributes =>
  attributes ?? customAttributes ?? [];

export const hasAttribute = (line: MarkedLine, wanted: AttributeInput): boolean =>
  attributesOf(line).some(({ key, value }) => key === wanted.key && value === wanted.value);
