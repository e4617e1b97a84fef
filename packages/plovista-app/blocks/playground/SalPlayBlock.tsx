/*
 * Loads the products of the page's current action in pages and shows them in a list whose layout a
 * slider chooses. The filter and the parameters come from the page state and go into the query.
 * Its pages arrive flattened as the list, where each entry becomes either a product card or the
 * block it brings along. The filter bar below gets its choices from the same response.
 */
import { useInfiniteDataSource } from '@plovista/core/dataSources/queries';
import { usePageState } from '@plovista/core/state/pageState';
import type { BlockRecord, DataSourceRecord, UnknownRecord } from '@plovista/core/types';
import { FlashList } from '@shopify/flash-list';
import { useState } from 'react';
import { ActivityIndicator, View } from 'react-native';
import type { BlockViewProps } from '../../types';
import { BaseText } from '../../ui/BaseText';
import { LayoutSlider } from './LayoutSlider';

interface GridLayout {
  id: string;
  columns: number;
  /** Every so many cards one takes the whole row. */
  fullWidthEvery?: number;
}

/**
 * The tuple type demands at least one layout, so that layouts[0] can be the initial state without
 * a check.
 */
const layouts: [GridLayout, ...GridLayout[]] = [
  { id: 'list-view-1', columns: 2, fullWidthEvery: 3 },
  { id: 'list-view-2', columns: 1 },
  { id: 'list-view-3', columns: 2, fullWidthEvery: 5 },
  { id: 'list-view-4', columns: 2 },
  { id: 'list-view-5', columns: 4 },
];

/** A product, or data that brings its own block. */
interface Entry extends UnknownRecord {
  ___plovistacustomblock?: { block?: BlockRecord; blockSpan?: string };
}

interface Connection {
  edges?: Entry[];
  filters?: unknown;
  pageInfo?: { hasNextPage?: boolean };
}

/**
 * Anything missing on the way to products gives an empty object, so callers can read fields of a
 * page that has not loaded yet.
 */
const productsOf = (page: unknown): Connection =>
  (page as { data?: { data?: { products?: Connection } } } | undefined)?.data?.data?.products ?? {};

/**
 * The card is told the number of columns, so it is built anew for the chosen layout.
 */
const productCard = (columns: number): BlockRecord => ({
  name: 'plovista/product-grid-item',
  attributes: {
    __experimentalDisableListItemParser: true,
    gridViewListing: true,
    numColumns: columns,
    dynamicColumn: true,
  },
});

const filterBar: BlockRecord = {
  name: 'shopify/collection-filter',
  attributes: { show_filter: true, show_sort: true },
};

/**
 * With two columns and fullWidthEvery 3, the entries 0, 3 and 6 take a whole row, and the two
 * between them share one. With 5, four cards in two rows lie between. Without fullWidthEvery only
 * an entry that asks for 'full' is widened.
 */
const spanOf = (entry: Entry, index: number, { columns, fullWidthEvery }: GridLayout): number =>
  entry.___plovistacustomblock?.blockSpan === 'full' || (fullWidthEvery && index % fullWidthEvery === 0)
    ? columns
    : 1;

/** Shows the products of the page's action in layouts that one can slide through. */
export function SalPlayBlock({ BlockItemRender, onAction }: BlockViewProps) {
  // The layout's id is also the key of the list, so another layout mounts a fresh list instead of
  // changing the columns of the old one.
  const [layout, setLayout] = useState(layouts[0]);
  const filter = usePageState((state) => state.filter);
  const params = usePageState((state) => state.currentAction?.params);
  const dataSource: DataSourceRecord = {
    source: 'shopify',
    methodName: 'products',
    params,
    // Both extractors read the same connection: one gives the entries to append, the other tells
    // whether there is a next page.
    dataExtractor: (page) => productsOf(page).edges ?? [],
    pageInfoExtractor: (page) => productsOf(page).pageInfo,
  };
  const [query, { list }] = useInfiniteDataSource({ dataSource, filterParams: { filter }, enabled: true });
  // Taken from the first page alone, so the filter bar keeps its choices while further pages load.
  const filters = productsOf(query.data?.pages[0]).filters;

  return (
    <View style={{ flex: 1 }}>
      <LayoutSlider layoutConfig={layouts} onLayoutConfigChange={setLayout} />
      {query.isLoading ? (
        <View style={{ alignItems: 'center' }}>
          <ActivityIndicator size="small" color="#000000" />
          <BaseText>Loading...</BaseText>
        </View>
      ) : null}
      {query.isError ? (
        <BaseText style={{ textAlign: 'center' }}>An error occurred while fetching data</BaseText>
      ) : null}
      <FlashList
        key={layout.id}
        data={list as Entry[]}
        numColumns={layout.columns}
        onEndReachedThreshold={0.2}
        onEndReached={() => {
          // The end can be reached again while a page is still on its way; the check keeps that
          // from starting a second request.
          if (query.hasNextPage && !query.isFetchingNextPage) void query.fetchNextPage();
        }}
        ListFooterComponent={query.isFetching ? <ActivityIndicator size="small" /> : null}
        overrideItemLayout={(item, entry, index) => {
          // FlashList reads the span from the object it passes in, so it is set there and nothing
          // is returned.
          item.span = spanOf(entry, index, layout);
        }}
        getItemType={(entry) => entry.___plovistacustomblock?.block?.name ?? 'plovista/product-grid-item'}
        renderItem={({ item }) => {
          // A block that the entry brings is drawn as it stands. A product card is the same for
          // all entries and needs the entry as its blockData.
          const own = item.___plovistacustomblock?.block;
          return own ? (
            <BlockItemRender block={own} onAction={onAction} />
          ) : (
            <BlockItemRender block={productCard(layout.columns)} blockData={item} onAction={onAction} />
          );
        }}
      />
      <BlockItemRender block={filterBar} blockData={filters} onAction={onAction} />
    </View>
  );
}
