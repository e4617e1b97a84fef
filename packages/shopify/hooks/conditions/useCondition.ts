/*
 * Gathers what a block's visibility rules can depend on, from login state to colour scheme, and
 * leaves the decision to `isVisible`.
 */
import { useFollowsSystemScheme } from '@plovista/app/theme/ThemeProvider';
import { useUser } from '@plovista/core/services/user';
import { useColorScheme } from 'react-native';
import { useCurrentUser } from '../account/useCurrentUser';
import { type Condition, isVisible, listMetafieldRules } from './isVisible';

/** Whether a block with these attributes shows to whoever looks at the page. */
export function useCondition({ attributes }: { attributes: Condition }) {
  const { isLoggedin } = useUser();
  const identifiers = listMetafieldRules(attributes).map(({ namespace, key }) => ({ namespace, key }));
  const { tags, metafields } = useCurrentUser({ metafields: identifiers });
  // Read on every render, since React does not allow a hook in only one branch; the value is
  // dropped where the theme does not follow the system.
  const systemScheme = useColorScheme();
  const colorScheme = useFollowsSystemScheme() ? systemScheme : undefined;
  return {
    isBlockVisible: isVisible(attributes, { isLoggedin, tags, metafields, colorScheme }),
    condition_type: attributes.condition_type,
  };
}
