/*
 * Connects one order line to the shared row layout. useOrderLineItem supplies the texts, the
 * picture and the way to open the product; the picture is wrapped in a touchable and passed to
 * OrderLineRow as a node.
 */
import { createStyleSheet, useStyles } from '@plovista/app/theme/styleSheet';
import type { BlockViewProps } from '@plovista/app/types';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import { useOrderLineItem } from '@plovista/shopify/hooks/orders/useOrderLineItem';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { View } from 'react-native';
import { LinePicture, OrderLineRow } from './OrderLineRow';

/** A line of an order, whose picture leads to the product. */
export function SingleOrderLineItem({ attributes, onAction }: BlockViewProps) {
  const line = useOrderLineItem({ attributes, onAction });
  const { styles } = useStyles(styleSheet);
  const [, runAlone] = useSingleRun();
  // The press is disabled as soon as the variant, its product or the id is missing, since there is
  // then no product to open. The title serves as the label because a picture has no text for a
  // screen reader.
  const picture = (
    <AppTouchable
      onPress={() => void runAlone(line.openProduct)}
      disabled={!line.lineItem?.variant?.product?.id}
      accessibilityLabel={line.title}
    >
      <LinePicture uri={line.featureImg} width={57} height={72} />
    </AppTouchable>
  );
  return (
    <View style={styles.line}>
      <OrderLineRow
        picture={picture}
        title={line.title}
        variantTitle={line.variantTitle}
        quantity={line.quantity}
        price={line.lineItemPrice}
      />
    </View>
  );
}

const styleSheet = createStyleSheet(({ colors }) => ({
  line: {
    padding: 12,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator,
    backgroundColor: colors.background,
  },
}));
