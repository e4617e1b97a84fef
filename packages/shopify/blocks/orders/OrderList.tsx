import type { BlockViewProps } from '@plovista/app/types';
import { Layout, type LayoutProps } from '@plovista/ui/layout/Layout';
import { FlashList } from '@shopify/flash-list';
import { StyleSheet } from 'react-native';
import { loadMore } from '../../hooks/lists/loadMore';
import type { OrderEdge } from '../../hooks/orders/orderRecords';
import { useOrders } from '../../hooks/orders/useOrders';
import { ListEnd } from '../ListEnd';
import { emptyList, failedList } from '../listNotices';

interface OrderListProps extends Pick<BlockViewProps, 'BlockItemRender' | 'onAction'> {
  /** Laid under those of each card. */
  attributes?: object;
  /** How many come at a time. */
  ordersLimit?: number;
  numColumns?: number;
  /** Chooses or sorts what is shown of the loaded orders. */
  beforeOrderRender?: (orders: OrderEdge[]) => OrderEdge[];
  loadingComponent?: LayoutProps['loadingComponent'];
}

/** The customer's orders, newest first. */
export function OrderList({
  BlockItemRender,
  onAction,
  attributes,
  ordersLimit,
  numColumns = 1,
  beforeOrderRender,
  loadingComponent,
}: OrderListProps) {
  const { orderList, refetch, ...state } = useOrders({ limit: ordersLimit });
  const orders = orderList && beforeOrderRender ? beforeOrderRender(orderList) : orderList;

  if (state.isError && !state.isFetching && !orderList) {
    return <BlockItemRender block={failedList(refetch)} onAction={onAction} />;
  }
  if (orders?.length === 0) return <BlockItemRender block={emptyList()} onAction={onAction} />;

  const cardOf = ({ node }: OrderEdge) => ({
    name: 'shopify/order-card',
    attributes: {
      ...attributes,
      orderId: node.name,
      __experimentalDisableListItemParser: true,
      gridViewListing: true,
    },
  });
  return (
    <Layout
      loading={!orderList}
      loadingLayout="normal"
      loadingComponent={loadingComponent}
      style={styles.fill}
    >
      <FlashList
        data={orders}
        numColumns={numColumns}
        bounces={false}
        contentContainerStyle={styles.list}
        keyExtractor={({ node }, index) => node.id ?? String(index)}
        renderItem={({ item, index }) => (
          <BlockItemRender
            block={cardOf(item)}
            blockData={item}
            blocksViewItemIndex={index}
            onAction={onAction}
          />
        )}
        onEndReachedThreshold={0.5}
        onEndReached={() => loadMore(state)}
        ListFooterComponent={<ListEnd {...state} />}
      />
    </Layout>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  list: { paddingHorizontal: 5, paddingBottom: 12 },
});
