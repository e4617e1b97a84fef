import { useUser } from '@plovista/core/services/user';
import type { UnknownRecord } from '@plovista/core/types';
import type { LegacyCart } from '@plovista/shopify/data/cart/legacyCart';
import { useXenoSettings, type XenoSettings } from './settings';

const memberTag = 'Xeno Tier:Member';

/** Whether one of the customer's tags begins as those of members do. Without settings, that is how the service writes them. */
export function isMember(
  user: UnknownRecord | null | undefined,
  { userTagsForXenoStartsWith }: XenoSettings = {},
): boolean {
  const tags: unknown = user?.tags;
  return (
    Array.isArray(tags) && tags.some((tag) => String(tag).startsWith(userTagsForXenoStartsWith || memberTag))
  );
}

export function useIsMember(): boolean {
  const { user } = useUser();
  return isMember(user, useXenoSettings());
}

/** Says that a line of the bag is a plan that this programme has put there. */
export const planMark = { key: '_membership', value: '_membership' };

type Attributes = readonly { key: string; value?: string | null }[];

/** A line of the bag, in either shape. */
interface MarkedLine {
  attributes?: Attributes;
  customAttributes?: Attributes | null;
}

export const isPlanLine = ({ attributes, customAttributes }: MarkedLine): boolean =>
  (attributes ?? customAttributes ?? []).some(
    ({ key, value }) => key === planMark.key && value === planMark.value,
  );

/** The plan in the stored bag, whoever has put it there. */
export const findPlan = (cart: Partial<LegacyCart> | null | undefined) =>
  cart?.lineItems?.edges.find(({ node }) => node.variant.product.productType === 'membership')?.node;
