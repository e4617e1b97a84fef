/*
 * Loads the products of a collection or a search and draws them with the bar for filters. The
 * outer component works out the parameters and keys the inner one by them. The inner one fetches
 * the products, gets the filters, lets plug-ins change the items, and then draws a spinner, a
 * failure, an empty notice or the grid. The applied filter lives in the page state, and each
 * change of it raises the revision that is handed to the grid.
 */
import { useStyles } from '@plovista/app/theme/styleSheet';
import type { BlockViewProps } from '@plovista/app/types';
import { valueAt } from '@plovista/core/dataSources/values';
import { applyFilters } from '@plovista/core/hooks/bus';
import { useFilter } from '@plovista/core/hooks/drawing';
import { usePageState } from '@plovista/core/state/pageState';
import type { UnknownRecord } from '@plovista/core/types';
import { ListEnd } from '@plovista/shopify/blocks/ListEnd';
import { emptyList, failedList } from '@plovista/shopify/blocks/listNotices';
import type { FilterGroup } from '@plovista/shopify/hooks/filters/types';
import { loadMore } from '@plovista/shopify/hooks/lists/loadMore';
import { useCollectionListV2 } from '@plovista/shopify/hooks/lists/useCollection';
import { type ComponentType, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import {
  type CollectionHeaderProps,
  CollectionListHeader,
  type HeaderAttributes,
} from './CollectionListHeader';
import type { CollectionLayoutConfig } from './layoutConfig';
import { ProductGrid } from './ProductGrid';
import { useCollectionProducts, useListParams } from './useCollectionProducts';
import { useListFilters } from './useListFilters';

/**
 * Merged into the shared types, so that useFilter and addFilter know the arguments that belong to
 * this name.
 */
declare module '@plovista/core/hooks/points' {
  interface Filters {
    /** Plug-ins may put blocks of their own between the products. */
    'shopify-before-product-list-render': (
      items: unknown[],
      about: { blockData: unknown; filters?: FilterGroup[] },
    ) => unknown[];
  }
}

interface ProductsCollectionAttributes extends HeaderAttributes {
  useFlatList?: boolean;
  /** Until the page has chosen another one. */
  defaultLayoutConfig?: CollectionLayoutConfig;
  /** What to list, until the page has chosen a collection. */
  productParams?: UnknownRecord;
  disableFilterAndSort?: boolean;
  hideFilterSortButtons?: boolean | string;
}

type ProductsCollectionProps = BlockViewProps<ProductsCollectionAttributes>;

/** The products of a collection or of a search in a grid, with the bar that filters and sorts them. */
export function ProductsCollection(props: ProductsCollectionProps) {
  // The key is made of the content, so an equal object from a later draw keeps the list mounted.
  // Another collectionId mounts a new one, whose header is chosen again and whose revision starts
  // at 0.
  const params = useListParams(props.attributes.productParams);
  // Each list has filters of its own.
  return <Collection key={JSON.stringify(params)} {...props} params={params} />;
}

/** Counts the filters that the shopper has applied. */
function useFilterRevision(): number {
  const filter = usePageState((state) => state.filter);
  const [seen, setSeen] = useState({ filter, revision: 0 });
  // React allows a component to set its own state while drawing and then draws it again at once.
  // By then the stored filter matches, so this ends. The first filter has revision 0, the next 1.
  // They are compared by identity, so a new object with equal content counts too.
  if (seen.filter !== filter) setSeen({ filter, revision: seen.revision + 1 });
  return seen.revision;
}

function Collection({ params, ...props }: ProductsCollectionProps & { params: UnknownRecord }) {
  const { attributes, BlockItemRender, onAction, clientId } = props;
  const { theme } = useStyles();
  const { layoutConfig: chosenLayout } = useCollectionListV2();
  const blockData = usePageState((state) => state.blockData);
  const revision = useFilterRevision();
  const { query, list, filterParams, firstPage } = useCollectionProducts(params);
  // The first page goes in because products may bring their filters along. Where they don't, the
  // shop is asked for them.
  const filters = useListFilters({ params, filterParams, firstPage });
  // As a hook, this has to run on every draw, also before there are products. Plug-ins then get an
  // empty array.
  const items = useFilter('shopify-before-product-list-render', list ?? [], {
    blockData,
    filters,
  });
  // A plug-in may answer with a new component each time, which would be built anew with every draw.
  const [Header] = useState<ComponentType<CollectionHeaderProps>>(() =>
    applyFilters('shopify-flashlist-dynamic-column-header', CollectionListHeader),
  );

  // The order matters: items can be empty while loading and after a failure, too, so emptiness is
  // tested last.
  const draw = () => {
    if (query.isLoading) {
      return <ActivityIndicator size="small" color={theme.colors.text ?? '#000000'} style={styles.fill} />;
    }
    // When a later request fails, the products that are already there stay, and the footer gets
    // the query's state.
    if (query.isError && !list) {
      return <BlockItemRender block={failedList(query.refetch)} onAction={onAction} />;
    }
    // Counted after the plug-ins had their turn: a tile put into an empty list leads to the grid,
    // not to this notice.
    if (items.length === 0) return <BlockItemRender block={emptyList()} onAction={onAction} />;
    // The page's layout goes before the default one. In the footer, isFetching comes after the
    // spread and so replaces the query's isFetchingNextPage: a request that isn't for a next page
    // shows there as well.
    return (
      <ProductGrid
        items={items}
        layoutConfig={(chosenLayout as CollectionLayoutConfig | undefined) ?? attributes.defaultLayoutConfig}
        isPlain={attributes.useFlatList === true}
        revision={revision}
        header={<Header {...props} collection={valueAt(firstPage, 'data.data.collection')} />}
        footer={<ListEnd {...query} isFetchingNextPage={query.isFetching} />}
        onEndReached={() => loadMore(query)}
        BlockItemRender={BlockItemRender}
        onAction={onAction}
        clientId={clientId}
      />
    );
  };

  // The bar stands outside draw(), so it stays mounted while products load, and filters that match
  // nothing don't take it away.
  return (
    <View style={styles.fill}>
      <View style={styles.fill}>{draw()}</View>
      <BlockItemRender
        block={{
          name: 'shopify/collection-filter',
          attributes: {
            disableFilterAndSort: attributes.disableFilterAndSort,
            hideButtons: attributes.hideFilterSortButtons,
            show_filter: true,
            show_sort: true,
          },
        }}
        blockData={filters}
        onAction={onAction}
      />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
