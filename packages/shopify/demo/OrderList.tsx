/*
 * Shows the shopper's orders as cards, page after page, inside a layout that also covers loading,
 * failure and an empty list.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { StatusLayout } from '@plovista/app/ui/StatusLayout';
import { FlatList, StyleSheet } from 'react-native';
import { useOrders } from '../hooks/orders/useOrders';
import { OrderCard } from './OrderCard';

export function OrderList({ onAction }: BlockViewProps) {
  // The default lets the length be read before any data is there. An error takes over the screen
  // just while there are no orders to show, so a later page that fails leaves the loaded cards
  // standing. Reaching the end asks for more if there is a next page and no fetch is running.
  const { orderList = [], ...list } = useOrders();
  return (
    <StatusLayout
      style={styles.list}
      loading={list.isLoading}
      error={list.isError && orderList.length === 0}
      onErrorRetry={() => void list.refetch()}
      empty={orderList.length === 0}
      emptyText="Nothing ordered yet"
      emptyRetry={() => void onAction?.({ action: 'GO_TO_HOME' })}
      onAction={onAction}
    >
      <FlatList
        data={orderList}
        keyExtractor={({ node }, index) => node.id ?? String(index)}
        renderItem={({ item }) => <OrderCard order={item} onAction={onAction} />}
        onEndReached={() => void (list.hasNextPage && !list.isFetching && list.fetchNextPage())}
        contentContainerStyle={styles.content}
      />
    </StatusLayout>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { padding: 16 },
});
