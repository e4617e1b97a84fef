import isEqual from 'lodash/isEqual';
import omit from 'lodash/omit';

/** What is saved on a phone that several customers may use. */
export interface OwnedItems<Items> {
  items: Items;
  /** The customer whose they are; nothing while they are a guest's. */
  owner?: string | null;
  /** What other customers have left here, by their ids. Nobody else sees it. */
  left?: Record<string, Items>;
}

export interface ItemRules<Items> {
  none: Items;
  /** What a customer had left, with what a guest has saved who turns out to be that customer. */
  join(left: Items, saved: Items): Items;
}

/** Puts away what a customer has saved until they log in again. With their account, it goes for good. */
export function leaveItems<Items>(
  { items, owner, left = {} }: OwnedItems<Items>,
  { none }: ItemRules<Items>,
  isAccountDeleted = false,
): OwnedItems<Items> {
  const isKept = owner && !isAccountDeleted && !isEqual(items, none);
  return { items: none, owner: null, left: isKept ? { ...left, [owner]: items } : left };
}

/** Hands the items to whoever has the phone by now: a guest's go with the customer as whom they log in. */
export function handOverItems<Items>(
  owned: OwnedItems<Items>,
  customerId: string | null,
  rules: ItemRules<Items>,
): OwnedItems<Items> {
  const { owner = null } = owned;
  if (owner === customerId) return owned;
  const { items, left = {} } = owner ? leaveItems(owned, rules) : owned;
  if (!customerId) return { items, owner: null, left };
  const own = left[customerId];
  return { items: own ? rules.join(own, items) : items, owner: customerId, left: omit(left, [customerId]) };
}
