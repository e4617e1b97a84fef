/*
 * Feeds a sort and filter bar and a product scroller with fixed data, and turns what they report
 * into messages. A chosen order goes into state and comes back to the bar as its default, while a
 * chosen filter is only told in a message. A press in the scroller names the action it carries and
 * does not run it.
 */
import type { BlockViewProps } from '@plovista/app/types';
import type { ActionRecord } from '@plovista/core/types';
import { SortFilter } from '@plovista/uikit/components/filters/SortFilter';
import { ProdcutScroller } from '@plovista/uikit/components/productCard/ProdcutScroller';
import { useState } from 'react';

const staticTexts = {
  filtersTitle: 'Narrow down',
  sortTitle: 'Order',
  filterDetailTitle: 'What shall it be?',
  clearAllText: 'Clear',
  applyFiltersText: 'Show',
  sortByText: 'In which order?',
};

/**
 * 'Linen' becomes { label: 'Linen', value: 'linen' }; the lower-case value is the one that
 * `chosen` has to use.
 */
const ofWeave = ['Linen', 'Twill', 'Poplin'].map((label) => ({ label, value: label.toLowerCase() }));
const filters = {
  items: {
    weave: { label: 'Weave', values: ofWeave },
    season: { label: 'Season', values: [{ label: 'For hot days', value: 'summer' }] },
  },
};
const orders: { label: string; params: { orderby?: string; order?: string } }[] = [
  { label: 'Newest first', params: { orderby: 'date', order: 'desc' } },
  { label: 'Cheapest first', params: { orderby: 'price', order: 'asc' } },
];

/**
 * Spread first into each product, so a field written after it wins: the third product turns
 * `in_stock` to false.
 */
const sample = { price_display: '₹ 2,490', in_stock: true };

/** Those that are no blocks: their owner keeps what is chosen, and runs what is pressed. */
export function Scrollers({ attributes, onAction }: BlockViewProps<{ picture?: string }>) {
  const { picture: thumbnail } = attributes;
  // Holds the `params` of an order, not the whole entry: it starts as { orderby: 'date', order:
  // 'desc' }, and would be undefined if the list were empty.
  const [order, setOrder] = useState(orders[0]?.params);
  // State without a setter keeps one and the same object for every render, where a literal in the
  // JSX would be a new one each time.
  const [chosen] = useState(() => ({ app_filter: { weave: ['linen'] } }));
  const say = (title: string) => void onAction?.({ action: 'SHOW_MESSAGE', params: { title } });
  // `type` goes before `action`: { action: 'OPEN_COLLECTION' } gives "Would run OPEN_COLLECTION",
  // and no action at all gives "Would run undefined".
  const tell = (action?: ActionRecord) => say(`Would run ${action?.type ?? action?.action}`);
  return (
    <>
      <SortFilter
        attributes={{
          show_filter: true,
          show_sort: true,
          staticTexts,
          filter_data: filters,
          sort_data: orders,
          defaultFilterItem: chosen,
          defaultSortItem: order,
          selected_filter_params: (choice) => say(JSON.stringify(choice.app_filter)),
          selectedSortItem: setOrder,
        }}
      />
      <ProdcutScroller
        data={{
          title: 'Shirts',
          data: [
            { ...sample, id: 1, name: 'Linen shirt', thumbnail, saved: true },
            {
              ...sample,
              id: 2,
              name: 'Linen shirt with a name that is longer than its card',
              thumbnail,
              on_sale: true,
              regular_price_display: '₹ 3,490',
              sale_percentage: '28 %',
            },
            { ...sample, id: 3, name: 'Gone', thumbnail, in_stock: false },
          ],
          meta: {
            show_view_more_button: true,
            view_more_button_title: 'All of them',
            view_more_action: { action: 'OPEN_COLLECTION' },
          },
        }}
        staticTexts={{ outOfStockText: 'Back in autumn' }}
        wishList
        onClick={tell}
        onSaved={(isSaved, { name }) => say(`${isSaved ? 'Saved' : 'Forgot'} ${name}`)}
      />
    </>
  );
}
