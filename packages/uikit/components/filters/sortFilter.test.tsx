import { renderBlock } from '@plovista/app/testing/page';
import { onEvent } from '@plovista/core/hooks/events';
import { KitTheme } from '@plovista/ui/testing/KitTheme';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { converToShopifyParams } from './converToShopifyParams';
import { SortFilter } from './SortFilter';
import { SortFilterBlock } from './SortFilterBlock';

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const tick = (name: string) => fireEvent.press(screen.getByRole('checkbox', { name }));

const weaves = {
  id: 'weave',
  label: 'Weave',
  type: 'LIST',
  values: [
    { id: 'linen', label: 'Linen', input: '{"tag":"linen"}' },
    { id: 'twill', label: 'Twill', input: '{"tag":"twill"}' },
  ],
};
const prices = {
  id: 'price',
  label: 'Price',
  type: 'PRICE_RANGE',
  values: [{ id: 'price', input: '{"price":{"min":100,"max":900}}' }],
};
const look = { id: 'look', label: 'Look', type: 'SWATCH', values: [{ id: 'blue', label: 'Blue' }] };

const ticked = (value: string) => ({ state: true, value });

test.each([
  ['a price', { price: { min: 100, max: 900 } }, [{ price: { min: 100, max: 900 } }]],
  ['ticks', { weave: { a: ticked('{"tag":"a"}'), b: { state: false, value: null } } }, [{ tag: 'a' }]],
  [
    'all but a value that can’t be read',
    { weave: { a: ticked('{'), b: ticked('{"tag":"b"}') } },
    [{ tag: 'b' }],
  ],
  ['nothing that its list doesn’t offer', { look: { blue: ticked('{}') }, gone: { a: ticked('{}') } }, []],
])('the shop is asked for %s', (_, applied, asked) => {
  expect(converToShopifyParams(applied, [weaves, prices, look])).toEqual(asked);
});

test('a choice is applied by its button only, kept in the sheet, and cleared', () => {
  const heard = jest.fn();
  onEvent('filterApply', heard);
  const { page } = renderBlock(SortFilterBlock, {
    wrapper: KitTheme,
    attributes: {
      show_filter: true,
      filter_data: [weaves, prices, look],
      ___excludeParsing: ['filter_data'],
    },
  });
  press('Filter');
  press('Weave');
  tick('Twill');
  press('Price');
  fireEvent(screen.getByLabelText('Highest price'), 'accessibilityAction', {
    nativeEvent: { actionName: 'decrement' },
  });
  press('Close');
  expect(page().filter).toBeUndefined();

  press('Filter');
  press('Weave');
  expect(screen.getByRole('checkbox', { name: 'Twill', checked: true })).toBeOnTheScreen();
  press('Apply Filters');
  const filterItem = [{ tag: 'twill' }, { price: { min: 100, max: 860 } }];
  expect(page().filter).toEqual(filterItem);
  expect(heard).toHaveBeenCalledWith({ action: 'ApplyFilter', filterItem });

  press('Filter');
  press('Clear All');
  expect(page().filter).toEqual({});
  press('Filter');
  press('Apply Filters');
  expect(page().filter).toEqual([]);
});

test('the order goes into the page’s state', () => {
  const sort_data = [{ label: 'Newest first', value: 'CREATED' }];
  const { page } = renderBlock(SortFilterBlock, {
    wrapper: KitTheme,
    attributes: { show_sort: true, filter_data: [weaves], sort_data },
  });
  press('Sort');
  press('Newest first');
  expect(page().sort).toEqual(sort_data[0]);
  expect(screen.queryByRole('button', { name: 'Newest first' })).toBeNull();
});

test('an owner that keeps what is chosen sees each change of it', () => {
  const chosen = { app_filter: { weave: ['linen', 'twill'] } };
  const apply = jest.fn();
  const values = ['linen', 'twill'].map((value) => ({ label: value, value }));
  const attributes = {
    show_filter: true,
    staticTexts: { filtersTitle: 'Narrow down', applyFiltersText: 'Show', clearAllText: 'Clear' },
    filter_data: {
      items: { weave: { label: 'Weave', values }, fit: { label: 'Fit', type: 'multi_slider' } },
    },
    defaultFilterItem: chosen,
    selected_filter_params: apply,
  };
  render(<SortFilter attributes={attributes} />, { wrapper: KitTheme });
  press('Narrow down');
  expect(screen.queryByText('Fit')).toBeNull();
  press('Weave');
  tick('linen');
  expect(chosen).toEqual({ app_filter: { weave: ['twill'] } });
  press('Show');
  expect(apply).toHaveBeenCalledWith(chosen);
  press('Clear');
  press('Narrow down');
  press('Weave');
  expect(screen.queryByRole('checkbox', { checked: true })).toBeNull();
});
