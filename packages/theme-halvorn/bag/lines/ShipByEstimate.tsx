import type { CartVariant } from '@plovista/shopify/data/client/documents/types';
import dayjs from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import { StyleSheet, View } from 'react-native';
import { DeliveryTruckSvg } from '../../icons/DeliveryTruckSvg';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';

dayjs.extend(advancedFormat);

interface ShipByProps {
  variant: { product: Pick<CartVariant['product'], 'custom_product_tat'> };
}

/** The day on which a garment leaves, such as "3rd March". Weekends count like any other day. */
export function shippingDay(days: string | null | undefined): string {
  const count = Number(days || 1);
  return Number.isNaN(count) ? '' : dayjs().add(Math.floor(count), 'day').format('Do MMMM');
}

export const ShipByEstimate = ({ variant }: ShipByProps) => (
  <View style={styles.row}>
    <DeliveryTruckSvg width={22} height={18} />
    <HvnText size="small">{`Ships by ${shippingDay(variant.product.custom_product_tat?.value)}`}</HvnText>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: HvnStyleTokens.spacing.nano },
});
