import { isTrue } from '@plovista/core/switches';
import type { HasMetafieldsIdentifier } from '@shopify/hydrogen-react/storefront-api-types';
import { compare } from './compare';

interface MetafieldRule extends HasMetafieldsIdentifier {
  compare?: string;
  value?: unknown;
}

/** When a block of a page shows. */
export interface Condition {
  /** The name of a rule; any other leaves it to `raw_condition`. */
  condition_type?: string;
  /** Tags of customers, with commas between them. */
  user_tags?: string;
  /** Every tag counts, where otherwise one is enough. */
  has_all_tags?: boolean | string;
  metafields?: Record<string, MetafieldRule> | null;
  raw_condition?: unknown;
}

/** Who looks at the page, and on what. */
export interface Visitor {
  isLoggedin: boolean;
  tags?: string[];
  metafields?: ({ namespace: string; key: string; value: string } | null)[];
  /** The phone's colours, where the shop lets the app follow them. */
  colorScheme?: string | null;
}

const listTags = ({ user_tags }: Condition): string[] =>
  (user_tags ?? '').split(',').flatMap((tag) => tag.trim() || []);

/** Whether the rule holds for every listed tag, or for one where that is enough. */
const holdsForTags = (condition: Condition, holds: (tag: string) => boolean): boolean =>
  isTrue(condition.has_all_tags) ? listTags(condition).every(holds) : listTags(condition).some(holds);

export const listMetafieldRules = ({ metafields }: Condition): MetafieldRule[] =>
  Object.values(metafields ?? {});

function hasMetafield({ metafields = [] }: Visitor, rule: MetafieldRule): boolean {
  const found = metafields.find((field) => field?.namespace === rule.namespace && field?.key === rule.key);
  return Boolean(found) && compare(found?.value, rule.compare, rule.value);
}

const rules: Record<string, (condition: Condition, visitor: Visitor) => boolean> = {
  user_logged_in: (_, { isLoggedin }) => isLoggedin,
  guest_user: (_, { isLoggedin }) => !isLoggedin,
  use_user_tags_contain: (condition, { tags = [] }) =>
    tags.length > 0 && holdsForTags(condition, (tag) => tags.includes(tag)),
  user_tags_not_contain: (condition, { tags = [] }) =>
    tags.length === 0 || holdsForTags(condition, (tag) => !tags.includes(tag)),
  use_metafields: (condition, visitor) =>
    Boolean(condition.metafields) &&
    listMetafieldRules(condition).every((rule) => hasMetafield(visitor, rule)),
  dark_mode: (_, { colorScheme }) => colorScheme === 'dark',
  light_mode: (_, { colorScheme }) => colorScheme === 'light',
};

export function isVisible(condition: Condition, visitor: Visitor): boolean {
  const { condition_type: name = '', raw_condition } = condition;
  const rule = Object.hasOwn(rules, name) ? rules[name] : undefined;
  return rule ? rule(condition, visitor) : isTrue(raw_condition);
}
