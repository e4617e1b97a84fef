/*
 * Offers two switches over the values of one filter group and keeps a press from leaving both on.
 * The group passed in supplies the values to set or remove, while the page's live filters decide
 * only whether a switch is offered. A switch can therefore be on without being offered.
 */
import { useFilter } from '@plovista/core/hooks/drawing';
import { usePageState, usePageStateApi } from '@plovista/core/state/pageState';
import type { FilterGroup, FilterValue } from '@plovista/shopify/hooks/filters/types';
import {
  appliedSelection,
  useProductFilterActions,
} from '@plovista/shopify/hooks/filters/usePageFilterActions';
import { productTypeIn } from './saleGroups';

const valueIn = (group: FilterGroup | undefined, label: string) =>
  group?.values.find((value) => value.label === label);

/** What the list offers by now, as the filter modal has left word of it. */
function useLiveProductType(): FilterGroup | undefined {
  // Groups without values are dropped before plug-ins see the list, and the same filled list
  // serves when they return nothing.
  const groups = usePageState((state) => state.bottomFilters) ?? [];
  const filled = groups.filter(({ values }) => values.length > 0);
  return productTypeIn(useFilter('plovista-available-filters', filled) ?? filled);
}

/** Made to order or ready to wear: a press on one of them takes the place of the other, and the list follows. */
export function useProductTypes(group: FilterGroup | undefined) {
  const pageState = usePageStateApi();
  const { currentFilters, setFilter, removeFilter } = useProductFilterActions();
  const live = useLiveProductType();
  const filterKey = group?.id ?? '';

  const describe = (label: string, otherLabel: string) => {
    const own = valueIn(group, label);
    const other = valueIn(group, otherLabel);
    // Drawing uses the filters of the last render; a press passes in fresher ones.
    const isOn = (value: FilterValue | undefined, applied = currentFilters) =>
      value !== undefined && Boolean(applied?.[filterKey]?.[value.id]);
    const remove = ({ id }: FilterValue) => removeFilter({ filterKey, filterValueID: id });

    const press = () => {
      if (!own) return;
      // Read from the store at the moment of the press, so a second press before the next render
      // still sees what the first one did.
      const applied = appliedSelection(pageState.getState());
      if (isOn(own, applied)) return remove(own);
      // The order matters: a value that is on is removed and nothing follows, otherwise the other
      // goes before this one is set. With 'Ready to Ship' on, pressing 'Custom Made' removes the
      // former and then sets the latter.
      if (other && isOn(other, applied)) remove(other);
      setFilter({ filterKey, filterValueID: own.id, filterValue: own });
    };
    return { isOffered: valueIn(live, label) !== undefined, isOn: isOn(own), press };
  };
  return {
    custom: describe('Custom Made', 'Ready to Ship'),
    ready: describe('Ready to Ship', 'Custom Made'),
  };
}
