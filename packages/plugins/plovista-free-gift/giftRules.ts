import { readAmount } from '@plovista/core/appSettings/readers';
import { isLoggedIn } from '@plovista/core/services/user';
import type { StoredCustomer } from '@plovista/core/state/appStorage';
import { isOn } from '@plovista/core/switches';
import { entriesOf, type ListAttribute } from '@plovista/core/template/toList';
import type { AttributeInput } from '@shopify/hydrogen-react/storefront-api-types';

interface Gift {
  /** Ids of the shop, also in their older form. */
  product_gid?: string;
  variant_gid?: string;
}

export interface FreeGiftProduct extends Gift {
  /** Tried in their order when the gift can't be had. */
  backup_products?: ListAttribute<Gift>;
}

/** An offer as the shop configures it. Numbers are texts. */
export interface FreeGiftRule {
  name?: string;
  status?: unknown;
  type?: string;
  /** The value, or the number of items, from which the cart earns the gift. */
  cart_value_amount?: string | number;
  /** The value from which it earns it no longer. */
  cart_value_amount_upper_limit?: string | number;
  /** Which lines count. */
  cart_value_condition?: string;
  collections?: ListAttribute<{ collection_id?: string }>;
  cart_value_include_discount_code_types?: ListAttribute<{ value?: string }>;
  use_compare_at_price?: unknown;
  coupon_codes?: ListAttribute<{ value?: string }>;
  excluded_coupon_codes?: ListAttribute<{ value?: string }>;
  products?: ListAttribute<FreeGiftProduct>;
  /** More attributes for the gift's line. */
  attributes?: ListAttribute<AttributeInput>;
  /** A template. */
  pre_offer_apply_cart_message?: string;
  condition_repeat_count?: string | number;
  enable_login_only?: unknown;
  user_tags_include?: ListAttribute<{ user_tag?: string }>;
  user_tags_exclude?: ListAttribute<{ user_tag?: string }>;
}

export const isActive = ({ status }: FreeGiftRule): boolean => isOn(status);

const cleanString = (text: unknown = ''): string => String(text).replace(/\s/g, '').toLowerCase();

/** What a gift's line says of the rule that it comes from. */
export const ruleKey = ({ name }: FreeGiftRule): string => cleanString(name);

const mostCopies = 10;

const toWhole = (amount: unknown) => Math.trunc(readAmount(amount));

function copiesOf(rule: FreeGiftRule): FreeGiftRule[] {
  if (!isActive(rule)) return [];
  const { condition_repeat_count: count, cart_value_amount_upper_limit: upperLimit } = rule;
  return Array.from({ length: Math.min(toWhole(count) || 0, mostCopies) }, (_, index) => ({
    ...rule,
    name: `${ruleKey(rule)}_${index + 1}`,
    cart_value_amount: (index + 2) * toWhole(rule.cart_value_amount),
    cart_value_amount_upper_limit: upperLimit ? (index + 2) * toWhole(upperLimit) : undefined,
  }));
}

/** A rule can grant its gift again at each multiple of its amount. Each time is a rule of its own. */
export function expandRepeatedRules(configured: ListAttribute<FreeGiftRule> | undefined): FreeGiftRule[] {
  const rules = entriesOf(configured);
  return [...rules, ...rules.flatMap(copiesOf)];
}

/** Whether a rule is for this shopper, who may be a guest. */
export function isUserEligibleForGift(rule: FreeGiftRule, user: StoredCustomer | null | undefined): boolean {
  if (isOn(rule.enable_login_only) && !isLoggedIn({ user })) return false;
  const tags: unknown[] = Array.isArray(user?.tags) ? user.tags : [];
  const hasOneOf = (wanted: FreeGiftRule['user_tags_include']) =>
    entriesOf(wanted).some(({ user_tag }) => tags.includes(user_tag));
  const isIncluded = entriesOf(rule.user_tags_include).length === 0 || hasOneOf(rule.user_tags_include);
  return isIncluded && !hasOneOf(rule.user_tags_exclude);
}
