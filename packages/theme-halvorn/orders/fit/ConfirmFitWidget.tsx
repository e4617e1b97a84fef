import type { BlockViewProps } from '@plovista/app/types';
import { isFromOutside } from '@plovista/core/template/outside';
import { useOrderItem } from '@plovista/shopify/hooks/orders/useOrderItem';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnButton } from '../../ui/HvnButton';
import { ConfirmFitSheet } from './ConfirmFitSheet';
import { RequestMenu } from './RequestMenu';
import { awaitingFit } from './statusEntries';
import { type OrderModule, useGarmentStatus } from './useGarmentStatus';

const { color, spacing } = HvnStyleTokens;

/** At the foot of an order: the shopper says that garments fit, or asks for help with them. */
export function ConfirmFitWidget({ attributes, onAction }: BlockViewProps<{ pluginSettings?: OrderModule }>) {
  const { pluginSettings = {} } = attributes;
  // The order module is sent the app's own login, so no page that a push message brings may say where it is.
  const orderModule = isFromOutside(pluginSettings) ? {} : pluginSettings;
  const { order } = useOrderItem({ attributes });
  const [isConfirming, setConfirming] = useState(false);
  const [isAsking, setAsking] = useState(false);
  const awaiting = awaitingFit(useGarmentStatus(orderModule, order, isConfirming));
  if (!order) return null;

  return (
    <View style={styles.footer}>
      {awaiting.length > 0 && (
        <HvnButton
          title="Confirm Fit"
          onPress={() => setConfirming(true)}
          mainContainer={styles.button}
          container={styles.outlined}
          textStyle={styles.dark}
        />
      )}
      <HvnButton title="Raise a Request" onPress={() => setAsking(true)} mainContainer={styles.button} />
      <ConfirmFitSheet
        isVisible={isConfirming}
        onClose={() => setConfirming(false)}
        garments={awaiting}
        orderModule={orderModule}
        orderName={order.name ?? ''}
      />
      <RequestMenu isVisible={isAsking} onClose={() => setAsking(false)} onAction={onAction} />
    </View>
  );
}

const styles = StyleSheet.create({
  footer: {
    flexDirection: 'row',
    gap: spacing.base,
    padding: spacing.base,
    borderTopWidth: 1,
    borderTopColor: color.brightGray,
    backgroundColor: color.white,
  },
  button: { flex: 1 },
  outlined: { backgroundColor: color.white },
  dark: { color: color.primaryBlack },
});
