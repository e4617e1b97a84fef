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

/** The day on which a garment leaves, such as "3rd March"; empty if unknown. Weekends count like any other day. */
export function shippingDay(days: string | null | undefined): string {
  const day = dayjs().add(Math.floor(Number(days || 1)), 'day');
  return day.isValid() ? day.format('Do MMMM') : '';
}

export function ShipByEstimate({ variant }: ShipByProps) {
  const day = shippingDay(variant.product.custom_product_tat?.value);
  return day ? (
    <View style={styles.row}>
      <DeliveryTruckSvg width={22} height={18} />
      <HvnText size="small">{`Ships by ${day}`}</HvnText>
    </View>
  ) : null;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: HvnStyleTokens.spacing.nano },
});
