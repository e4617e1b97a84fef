import { CheckBox } from '../../selection/CheckBox';
import { type OfferedFilter, useFilterStore } from './filterStore';

/** Narrows a list to the values that are ticked. */
export function ListFilter({ filter }: { filter: OfferedFilter }) {
  const chosen = useFilterStore((state) => state.appliedFilters[filter.id]);
  const setAppliedFilter = useFilterStore((state) => state.setAppliedFilter);
  return filter.values.map(({ id, label, input = null }) => {
    const tick = chosen?.[id];
    return (
      <CheckBox
        key={id}
        label={label}
        value={typeof tick === 'object' && tick.state}
        onValueChange={(state) =>
          setAppliedFilter(filter.id, { [id]: { state, value: state ? input : null } })
        }
      />
    );
  });
}
