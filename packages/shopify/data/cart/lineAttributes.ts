import type { AttributeInput } from '@shopify/hydrogen-react/storefront-api-types';
import isEqual from 'lodash/isEqual';
import reject from 'lodash/reject';
import sortBy from 'lodash/sortBy';

type Attributes = readonly { key: string; value?: string | null }[];

/** A line as a cart, a change of it or the older checkout has it. */
export interface MarkedLine {
  attributes?: Attributes;
  customAttributes?: Attributes | null;
}

export const attributesOf = ({ attributes, customAttributes }: MarkedLine): Attributes =>
  attributes ?? customAttributes ?? [];

/** Garments bring these along. They differ with each tap, and say nothing of the garment. */
const tapMarks = ['_timestamp', '_abc'];

/** What the attributes of a line say of what was chosen. */
export const designOf = (attributes: Attributes): AttributeInput[] =>
  attributes.flatMap(({ key, value }) => (tapMarks.includes(key) ? [] : [{ key, value: value ?? '' }]));

/** What lines say of the way on which a garment came into the bag. */
const isOrigin = ({ key }: AttributeInput): boolean => key === '_plovista' || key.startsWith('_referrer');

/** Whether two lines of one variant have the same garment, wherever and whenever each was added. */
export const isSameDesign = (one: Attributes, other: Attributes): boolean => {
  const [design, otherDesign] = [one, other].map((own) => sortBy(reject(designOf(own), isOrigin), 'key'));
  return isEqual(design, otherDesign);
};

/** Whether a line says which tap it came with. No other one is like it then, in any cart. */
export const tellsOfTap = (line: MarkedLine): boolean =>
  designOf(attributesOf(line)).length < attributesOf(line).length;

export const hasAttribute = (line: MarkedLine, wanted: AttributeInput): boolean =>
  attributesOf(line).some(({ key, value }) => key === wanted.key && value === wanted.value);
