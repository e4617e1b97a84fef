import { useFresh } from '@plovista/core/hooks/drawing';
import type { FilterValue } from '@plovista/shopify/hooks/filters/types';
import { useSelectedFilterItem } from '@plovista/shopify/hooks/filters/useFilterOptions';
import { useProductFilterActions } from '@plovista/shopify/hooks/filters/usePageFilterActions';
import { valueLabel } from '../filterLabels';
import { FilterCheckRow } from './FilterCheckRow';
import type { FilterKindProps } from './filterKind';

/** Values to tick, each with how many products it leaves. */
export const ListFilter = (props: FilterKindProps) =>
  props.item.values.map((value) => <ListValue key={value.id} {...props} value={value} />);

/** A tick narrows the products behind the modal at once. Without it they stay until the choice is applied. */
function ListValue({
  item,
  filterKey,
  selectFilter,
  removeFilter,
  value,
}: FilterKindProps & { value: FilterValue }) {
  const { setFilter } = useProductFilterActions();
  const chosen = useSelectedFilterItem({ filterKey, filterValueId: value.id });
  const label = useFresh(() => valueLabel(item, value));
  const isChosen = Boolean(chosen && chosen.id === value.id);

  const change = (isTicked: boolean) => {
    if (!isTicked) return removeFilter(filterKey, value.id);
    setFilter({ filterKey, filterValueID: value.id, filterValue: value });
    selectFilter(filterKey, value.id, value);
  };
  return (
    <FilterCheckRow
      label={label}
      count={value.count}
      value={isChosen}
      // Other choices may have emptied a value that is ticked. The shopper can still take it back.
      disable={value.empty === true && !isChosen}
      onValueChange={change}
    />
  );
}
