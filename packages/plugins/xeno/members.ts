import { useUser } from '@plovista/core/services/user';
import type { StoredCustomer } from '@plovista/core/state/appStorage';
import { useXenoSettings, type XenoSettings } from './settings';

const memberTag = 'Xeno Tier:Member';

/** Whether one of the customer's tags begins as those of members do. Without settings, that is how the service writes them. */
export function isMember(
  user: StoredCustomer | null | undefined,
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
