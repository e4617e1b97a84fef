/*
 * Shows the id, date and status of an order at the top of its page, followed by the components
 * that plug-ins add through a filter; without an order `MissingOrder` takes the whole place. The
 * status passes through several hands in `StatusCard`: `useFullfillmentStatus` may replace it,
 * then a filter may reword it, while the colour follows the status as it was before the rewording.
 */
import { createStyleSheet, useStyles } from '@plovista/app/theme/styleSheet';
import type { BlockViewProps, OnAction } from '@plovista/app/types';
import { useFilter } from '@plovista/core/hooks/drawing';
import { useFullfillmentStatus } from '@plovista/shopify/hooks/orders/useFullfillmentStatus';
import { useOrderItem } from '@plovista/shopify/hooks/orders/useOrderItem';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import type { ComponentType } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { OrderBox } from '../icons';
import { MissingOrder } from './MissingOrder';
import { statusColor } from './statusColor';

/**
 * Merges into the shared `Filters` interface, so the types hold wherever these filters are used;
 * `OrderCard` runs 'custom-order-status' as well.
 */
declare module '@plovista/core/hooks/points' {
  interface Filters {
    'plovista-order-detail-footer': (footers: Footer[]) => Footer[];
    'custom-order-status': (status: string | undefined) => string | undefined;
  }
}

/**
 * A footer is not handed the order, only the attributes of the block, and has to find the order
 * from those.
 */
type Footer = ComponentType<{ attributes: BlockViewProps['attributes']; onAction?: OnAction }>;

/**
 * One array for all renders, so the filter is given the same value each time. A plug-in has to
 * return a new list: anything pushed into this one would stay and pile up.
 */
const noFooters: Footer[] = [];

/** Heads the page of an order: which one it is, how far it is, and what plug-ins offer to do with it. */
export function OrderDetailHeader({ attributes, currentAction, onAction }: BlockViewProps) {
  const { order, orderId, orderDate, status } = useOrderItem({ attributes, onAction });
  const footers = useFilter('plovista-order-detail-footer', noFooters);
  const { styles, theme } = useStyles(styleSheet);
  // Must come after the hooks above, since React needs them to run in the same order on every
  // render, with or without an order.
  if (!order) return <MissingOrder currentAction={currentAction} onAction={onAction} />;
  return (
    <View style={styles.header}>
      <View style={styles.line}>
        <ThemeText
          fontFamily="medium"
          color={theme.colors.text}
          accessibilityRole="header"
        >{`ORDER ID: ${orderId ?? ''}`}</ThemeText>
        <ThemeText color={theme.colors.text}>{orderDate}</ThemeText>
      </View>
      <StatusCard status={status} order={order} />
      {footers.map((FooterItem, index) => (
        <FooterItem key={`footer-items-${index}`} attributes={attributes} onAction={onAction} />
      ))}
    </View>
  );
}

function StatusCard({ status, order }: { status?: string; order: unknown }) {
  const { styles, theme } = useStyles(styleSheet);
  const told = useFullfillmentStatus(status, { order });
  // An empty text falls back as well as a missing one: with `status` 'PAID' and `told.status` ''
  // the result is 'PAID'.
  const current = told.status || status;
  // If this comes out empty, the card shows `told.label` in its place.
  const text = useFilter('custom-order-status', current);
  const color = statusColor(theme.colors, current);
  // Until the answer is there, the spinner has the colour of the status known so far.
  if (told.loading) return <ActivityIndicator size="small" color={color} style={styles.waiting} />;
  return (
    <View style={[styles.status, { backgroundColor: color }]}>
      <OrderBox width={20} height={20} />
      <ThemeText fontFamily="medium" color="#FFFFFF" style={styles.statusText}>
        {text || told.label}
      </ThemeText>
    </View>
  );
}

/**
 * Shared by the spinner and the card, so what stands below doesn't move when one replaces the
 * other. For the card it is a minimum, and a status that wraps makes it taller.
 */
const statusHeight = 44;

const styleSheet = createStyleSheet(() => ({
  header: { gap: 12, padding: 12 },
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 8 },
  waiting: { height: statusHeight },
  status: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: statusHeight,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 8,
  },
  statusText: { flexShrink: 1 },
}));
