import type { BlockViewProps } from '@plovista/app/types';
import { usePageState } from '@plovista/core/state/pageState';
import { MissingOrder } from '@plovista/core-theme/orders/MissingOrder';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnText } from '../ui/HvnText';
import { onlineStore } from './status/apiProductStatus';

const { color, spacing } = HvnStyleTokens;

/** Heads the page of an order, or says that there is none. That of a store names it, once the state of its garments is known. */
export function HvnOrderDetailHeader({
  attributes,
  currentAction,
  onAction,
}: BlockViewProps<{ orderId?: string; orderDate?: string }>) {
  const store = usePageState((state) => state._orderStatusCustonAPI?.[0]?.store);
  if (!attributes.orderId) return <MissingOrder currentAction={currentAction} onAction={onAction} />;
  return (
    <View style={styles.header}>
      <HvnText size="lg" face="medium" accessibilityRole="header">
        {`Order No. ${attributes.orderId}`}
      </HvnText>
      {store && store !== onlineStore ? <HvnText color="lightText">{`Store: ${store}`}</HvnText> : null}
      <HvnText color="lightText">{`Order Placed on ${attributes.orderDate ?? ''}`}</HvnText>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { gap: spacing.mini, padding: spacing.md, backgroundColor: color.white },
});
