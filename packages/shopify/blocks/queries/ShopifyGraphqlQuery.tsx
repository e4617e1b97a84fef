import type { BlockViewProps } from '@plovista/app/types';
import { StatusLayout } from '@plovista/app/ui/StatusLayout';
import { useDataSourceV2 } from '@plovista/core/dataSources/queries';
import { valueAt } from '@plovista/core/dataSources/values';
import type { UnknownRecord } from '@plovista/core/types';
import { useEffect } from 'react';
import { ActivityIndicator, FlatList, View } from 'react-native';
import { createQueryStore, ShopifyQueryStateProvider, useShopifyQueryStateApi } from './queryStore';

interface QueryAttributes {
  /** A document of the shop's API. */
  query?: string;
  variables?: UnknownRecord;
  /** Where in the answer stands what the inner blocks get, such as "data.data.shop". */
  rootPath?: string;
  numColumns?: number | string;
}

/** Asks the shop what the page wants to know, and shows the inner blocks with the answer. */
export function ShopifyGraphqlQuery({
  attributes,
  innerBlocks = [],
  BlocksView,
  BlockItemRender,
  onAction,
}: BlockViewProps<QueryAttributes>) {
  const { query, variables = {}, rootPath } = attributes;
  const [{ isLoading, isLoadingError, error, refetch }, { item }] = useDataSourceV2({
    dataSource: {
      source: 'shopify',
      methodName: 'gqlQuery',
      params: { query, variables },
      dataExtractor: (answer) => (rootPath ? valueAt(answer, rootPath) : undefined),
    },
    enabled: true,
  });
  if (isLoading) return <ActivityIndicator accessibilityLabel="Loading" />;

  const columns = Math.max(1, Math.floor(Number(attributes.numColumns)) || 1);
  return (
    <ShopifyQueryStateProvider createStore={createQueryStore({ item })}>
      <Refresh item={item} />
      <FlatList
        // A list can't change its columns.
        key={columns}
        data={innerBlocks}
        numColumns={columns}
        keyExtractor={(_, index) => String(index)}
        // The blocks below may still have something to show: the page's own data.
        ListHeaderComponent={
          isLoadingError ? (
            <StatusLayout error={error} onErrorRetry={() => void refetch()} onAction={onAction} />
          ) : null
        }
        renderItem={({ item: block }) => (
          <View style={{ width: `${100 / columns}%` }}>
            <BlockItemRender block={block} blockData={item} BlocksView={BlocksView} onAction={onAction} />
          </View>
        )}
      />
    </ShopifyQueryStateProvider>
  );
}

/** Hands a newer answer to the blocks, which stay as they are. */
function Refresh({ item }: { item: unknown }): null {
  const store = useShopifyQueryStateApi();
  useEffect(() => store.getState().setItem(item), [item, store]);
  return null;
}
