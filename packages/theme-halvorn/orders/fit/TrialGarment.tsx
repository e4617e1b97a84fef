import { Icon } from '@plovista/app/ui/Icon';
import { Touchable } from '@plovista/platform/touchable';
import type { OrderLine } from '@plovista/shopify/hooks/orders/orderRecords';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';

const { color, spacing } = HvnStyleTokens;

interface TrialGarmentProps {
  line: OrderLine;
  isTicked: boolean;
  onPress: () => void;
}

/** A garment on trial, to be ticked when it fits. */
export function TrialGarment({ line, isTicked, onPress }: TrialGarmentProps) {
  const { title = '', variant, discountedTotalPrice: price } = line;
  return (
    <Touchable
      accessibilityRole="checkbox"
      aria-checked={isTicked}
      accessibilityLabel={title}
      onPress={onPress}
      style={styles.line}
    >
      <View style={[styles.box, isTicked && styles.ticked]}>
        {isTicked && <Icon name="check" size={14} color={color.white} />}
      </View>
      <UrlImage uri={variant?.image?.url ?? ''} resizeMode="cover" style={styles.picture} />
      <View style={styles.texts}>
        <HvnText face="medium" numberOfLines={2}>
          {title}
        </HvnText>
        {price && <HvnText color="lightText">{`${price.currencyCode} ${price.amount}`}</HvnText>}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.base, paddingVertical: spacing.small },
  box: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: spacing.nano,
    borderColor: color.grey,
    backgroundColor: color.white,
  },
  ticked: { borderColor: color.primaryBlack, backgroundColor: color.primaryBlack },
  picture: { width: 80, height: 120, borderRadius: spacing.small, backgroundColor: color.bgExLight },
  texts: { flex: 1, gap: spacing.mini },
});
