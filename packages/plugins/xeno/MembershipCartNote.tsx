import type { BlockViewProps } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { useFresh } from '@plovista/core/hooks/drawing';
import { useAppStorage } from '@plovista/core/state/appStorage';
import { hasPieces } from '@plovista/shopify/data/cart/hasGoods';
import { checkoutOf } from '@plovista/shopify/data/cart/stored/storedCart';
import { currencyHelper, toNumber } from '@plovista/shopify/data/format/money';
import { useCartProduct } from '@plovista/shopify/hooks/cart/useCartProduct';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { StyleSheet, View } from 'react-native';
import { useIsMember } from './members';
import { isPlanLine } from './planLines';
import { percentageIn, useXenoSettings } from './settings';

/** Whether the shopper gets the members' discount on this bag. Who buys a plan has it at once. */
function useIsInsider(): boolean {
  const isBuying = useAppStorage((state) =>
    Boolean(checkoutOf(state)?.lineItems?.edges.some(({ node }) => hasPieces(node) && isPlanLine(node))),
  );
  return useIsMember() || isBuying;
}

/** What a line of the bag costs members less. */
export function MembershipCartNote(props: BlockViewProps) {
  const { customAttributes, variant, quantity, isFreeGift, isLineItemFree } = useCartProduct(props);
  const isInsider = useIsInsider();
  const percentage = percentageIn(useXenoSettings());
  const total = quantity * toNumber(variant.price.amount);
  const saving = useFresh(() => currencyHelper(savingOn(total, percentage), variant.price.currencyCode));
  const isExempt = quantity === 0 || isPlanLine({ customAttributes }) || isFreeGift || isLineItemFree;
  if (isExempt || !isInsider || !percentage) return null;
  return (
    <View style={styles.note}>
      <Icon name="tag" size={12} color="#1B1B1B" />
      <ThemeText size="sm" fontFamily="bold" style={styles.text}>
        {`Insider member discount is ${saving}`}
      </ThemeText>
    </View>
  );
}

/** The shop rounds what is left to pay to the hundredth, and tells the difference in whole amounts. */
const savingOn = (total: number, percentage = 0): number =>
  Math.round(total - Number((total * (1 - percentage / 100)).toFixed(2)));

const styles = StyleSheet.create({
  note: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 4,
    paddingHorizontal: 6,
    paddingVertical: 3,
    backgroundColor: '#F2F3F5',
  },
  text: { flexShrink: 1 },
});
