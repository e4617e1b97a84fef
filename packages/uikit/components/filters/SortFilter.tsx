import { entriesOf } from '@plovista/core/template/toList';
import { useState } from 'react';
import { CheckBox } from '../../selection/CheckBox';
import { type ChosenValues, choose, chooseNothing, isChosen } from './chosenValues';
import { FilterSheet } from './FilterSheet';
import { SheetBar } from './SheetBar';
import { SortSheet } from './SortSheet';
import { useSheets } from './useSheets';

interface FilterEntry {
  label?: string;
  type?: string;
  values?: { label: string; value: unknown }[];
}

interface SortParams {
  order?: string;
  orderby?: string;
}

interface SortFilterAttributes {
  show_filter?: unknown;
  show_sort?: unknown;
  staticTexts?: {
    filtersTitle?: string;
    sortTitle?: string;
    filterDetailTitle?: string;
    clearAllText?: string;
    applyFiltersText?: string;
    sortByText?: string;
  };
  filter_data?: { items?: Record<string, FilterEntry> };
  sort_data?: { label: string; params: SortParams }[];
  defaultFilterItem?: ChosenValues;
  defaultSortItem?: SortParams;
  selected_filter_params?: (chosen: ChosenValues) => void;
  selectedSortItem?: (params: SortParams) => void;
}

/** Filters and sorts a list for an owner that keeps what is chosen. */
export function SortFilter({ attributes }: { attributes: SortFilterAttributes }) {
  const { staticTexts: texts = {}, filter_data, sort_data, defaultSortItem } = attributes;
  const [own] = useState<ChosenValues>(() => ({ app_filter: {} }));
  const chosen = attributes.defaultFilterItem ?? own;
  const { openSheet, close, buttons } = useSheets(attributes, {
    filter: { label: texts.filtersTitle, icon: 'sliders' },
    sort: { label: texts.sortTitle, icon: 'filter' },
  });
  const filters = Object.entries(filter_data?.items ?? {}).filter(([, { type }]) => type !== 'multi_slider');
  return (
    <>
      <SheetBar buttons={buttons} />
      <FilterSheet
        isVisible={openSheet === 'filter'}
        onClose={close}
        title={texts.filterDetailTitle}
        clearText={texts.clearAllText}
        onClear={() => {
          chooseNothing(chosen);
          close();
        }}
        applyText={texts.applyFiltersText}
        onApply={() => attributes.selected_filter_params?.(chosen)}
        filters={filters.map(([id, { label, values }]) => ({
          id,
          label,
          control: <Values filterKey={id} values={entriesOf(values)} chosen={chosen} />,
        }))}
      />
      <SortSheet
        isVisible={openSheet === 'sort'}
        onClose={close}
        title={texts.sortByText}
        items={entriesOf(sort_data)}
        isCurrent={({ params: { order, orderby } }) =>
          order === defaultSortItem?.order && orderby === defaultSortItem?.orderby
        }
        onPress={({ params }) => attributes.selectedSortItem?.(params)}
      />
    </>
  );
}

interface ValuesProps extends Required<Pick<FilterEntry, 'values'>> {
  filterKey: string;
  chosen: ChosenValues;
}

const Values = ({ filterKey, values, chosen }: ValuesProps) =>
  values.map(({ label, value }) => (
    <CheckBox
      key={label}
      label={label}
      value={isChosen(chosen, filterKey, value)}
      onValueChange={(isTicked) => choose(chosen, filterKey, value, isTicked)}
    />
  ));
