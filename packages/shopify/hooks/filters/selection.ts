import isEmpty from 'lodash/isEmpty';
import mapValues from 'lodash/mapValues';
import pickBy from 'lodash/pickBy';
import {
  converToShopifyParams as convertToApiFilters,
  type FilterSelection,
  type SelectedValue,
} from '../../data/fields/filters';

/**
 * The rules of choosing filters. Each gives a new selection and leaves the old one as it was: lists go on using the
 * selection that was applied to them.
 */

const isPriceRange = (value: SelectedValue | undefined): boolean => value?.type === 'PRICE_RANGE';

const withoutPriceRange = (selection: FilterSelection): FilterSelection =>
  pickBy(selection, (group, key) => !isPriceRange(group[key]));

/** A list has one price range at most, so a new one takes the place of the old, whatever that stands under. */
export function withValue(
  selection: FilterSelection,
  filterKey: string,
  valueId: string,
  value: SelectedValue,
): FilterSelection {
  const kept = isPriceRange(value) ? withoutPriceRange(selection) : selection;
  return { ...kept, [filterKey]: { ...kept[filterKey], [valueId]: value } };
}

/** The group stays, also when nothing is left in it. */
export function withoutValue(
  selection: FilterSelection,
  filterKey: string,
  valueId: string,
): FilterSelection {
  const group = selection[filterKey];
  return group ? { ...selection, [filterKey]: pickBy(group, (_, id) => id !== valueId) } : selection;
}

/** A selection as it is applied. Pages take a group for a choice, also one that the shopper has emptied. */
export const withoutEmptyGroups = (selection: FilterSelection): FilterSelection =>
  pickBy(selection, (group) => !isEmpty(group));

/** What remains when the shopper clears everything: the values that the shop has chosen unseen. */
export const hiddenValues = (selection: FilterSelection): FilterSelection =>
  withoutEmptyGroups(mapValues(selection, (group) => pickBy(group, (value) => value?.hidden === true)));

/** A selection for reports. The API takes another form, in which a price range stands under "price". */
export const converToShopifyParams = (selection: FilterSelection): object[] =>
  Object.values(selection).flatMap((group) =>
    Object.entries(group ?? {}).flatMap(([id, value]) =>
      isPriceRange(value)
        ? [{ [id]: { min: value.min, max: value.max } }]
        : convertToApiFilters({ group: { [id]: value } }),
    ),
  );
