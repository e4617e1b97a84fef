/*
 * Draws an order as one large touchable: its id and status on top, its line items below.
 * `useOrderItem` supplies the order and the way to its page, and `useOrderLineItem` turns each
 * line into what `OrderLineRow` shows. Since that is a hook, each line has a component of its own,
 * which lets the number of lines change between renders.
 */
import { createStyleSheet, useStyles } from '@plovista/app/theme/styleSheet';
import type { BlockViewProps } from '@plovista/app/types';
import { useFilter } from '@plovista/core/hooks/drawing';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import { useOrderItem } from '@plovista/shopify/hooks/orders/useOrderItem';
import { useOrderLineItem } from '@plovista/shopify/hooks/orders/useOrderLineItem';
import { Badge } from '@plovista/ui/rows/Badge';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { View } from 'react-native';
import { LinePicture, OrderLineRow } from './OrderLineRow';
import { statusColor } from './statusColor';

/** An order in the list of a customer's orders. */
export function OrderCard({ attributes, onAction }: BlockViewProps) {
  // Any of these may be missing: without an id the heading ends after the colon, and without
  // `order` or its `lineItems` the card has only its head. Where `lineItems` is there, `edges` has
  // to be there too, as it is read unguarded.
  const { order, orderId, status, hideOrderFulfillment, openOrderDetail } = useOrderItem({
    attributes,
    onAction,
  });
  // Plug-ins change only the words on the badge. Its colour is taken from the unfiltered `status`,
  // so a new wording can't lose it.
  const statusText = useFilter('custom-order-status', status);
  const { styles, theme } = useStyles(styleSheet);
  // The first value of the pair is not needed, as the card shows nothing of a run in progress. The
  // promise that `runAlone` gives is dropped on purpose with `void`.
  const [, runAlone] = useSingleRun();
  return (
    <AppTouchable
      onPress={() => void runAlone(() => openOrderDetail())}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <View style={styles.head}>
        <ThemeText fontFamily="medium" color={theme.colors.text}>{`ORDER ID: ${orderId ?? ''}`}</ThemeText>
        {!hideOrderFulfillment && (
          <Badge
            text={statusText}
            color={statusColor(theme.colors, status)}
            customStyles={{ containerStyle: styles.badge, textStyle: styles.badgeText }}
          />
        )}
      </View>
      {order?.lineItems?.edges.map((line, index) => (
        <CardLine key={index} line={line} />
      ))}
    </AppTouchable>
  );
}

/**
 * Takes the whole edge of the list, not the node inside it, and passes it on as `blockItem`.
 */
function CardLine({ line }: { line: unknown }) {
  const { featureImg, lineItemPrice, ...item } = useOrderLineItem({ attributes: { blockItem: line } });
  return (
    <OrderLineRow
      picture={<LinePicture uri={featureImg} width={40} height={50} />}
      title={item.title}
      variantTitle={item.variantTitle}
      quantity={item.quantity}
      price={lineItemPrice}
    />
  );
}

/**
 * Built from the theme, so colours and font follow it. It may stand below the components because
 * they read it only when they are drawn, after the module has been run.
 */
const styleSheet = createStyleSheet(({ colors, fontFamily }) => ({
  card: {
    gap: 12,
    marginHorizontal: 7,
    marginTop: 12,
    padding: 12,
    borderRadius: 8,
    backgroundColor: colors.background,
  },
  pressed: { opacity: 0.8 },
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    paddingBottom: 12,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator,
  },
  badge: { paddingHorizontal: 8, paddingVertical: 3 },
  badgeText: { fontSize: 13, fontFamily: fontFamily.medium },
}));
