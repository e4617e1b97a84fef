import { isRecord } from '@plovista/platform/isRecord';
import { useCart } from '@plovista/shopify/data/cart/shown/useCart';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { readRecentlyViewed } from '../../rows/scrollers/readRecentlyViewed';
import { settings } from '../../settings';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { exactRupees, rewritePrice } from '../../ui/rupees';
import { freeProductNudge, offerVariants } from '../rules/offers';

const { color, spacing } = HvnStyleTokens;

/** Whether the shopper has looked at products before, which the page then lists below. */
function useHasRecentlyViewed(): boolean {
  const [hasSome, setHasSome] = useState(false);
  useEffect(() => void readRecentlyViewed().then((ids) => setHasSome(ids.length > 0)), []);
  return hasSome;
}

/** The design is 360 points wide. */
const designWidth = 360;

function PaymentLogos() {
  const { width: screen } = useWindowDimensions();
  const scaled = (length: unknown, usual: number) => (screen * (Number(length) || usual)) / designWidth;
  return (
    <View style={styles.row}>
      {(Array.isArray(settings.payment_methods) ? settings.payment_methods : []).flatMap(
        (method: unknown) => {
          const logo = isRecord(method) && isRecord(method.image) ? method.image.url : undefined;
          if (!isRecord(method) || typeof logo !== 'string') return [];
          const size = { width: scaled(method.width, 50), height: scaled(method.height, 20) };
          return [<UrlImage key={logo} uri={logo} resizeMode="cover" style={[size, styles.logo]} />];
        },
      )}
    </View>
  );
}

/** What the bag comes to, and how it can be paid. */
export function QtyAndTotal() {
  const { lineItems = [], totalQuantity = 0, cartTotalPayableWithCurrency } = useCart();
  const hasRecentlyViewed = useHasRecentlyViewed();
  const garments = offerVariants(lineItems).length;
  const roomForButton = freeProductNudge(garments) ? 160 : 120;
  return (
    <View style={[styles.summary, { paddingBottom: hasRecentlyViewed ? 0 : roomForButton }]}>
      <HvnText size="lg" face="medium" accessibilityRole="header">
        Order Summary
      </HvnText>
      <View style={styles.divider} />
      <View style={styles.row}>
        <HvnText
          size="md"
          face="medium"
        >{`Total : ${rewritePrice(cartTotalPayableWithCurrency, exactRupees)}`}</HvnText>
        <HvnText size="md" face="medium">
          {'Quantity : '}
          <HvnText size="md">{String(totalQuantity)}</HvnText>
        </HvnText>
      </View>
      <PaymentLogos />
      <View style={styles.divider} />
    </View>
  );
}

const styles = StyleSheet.create({
  summary: { gap: spacing.base, padding: spacing.md, backgroundColor: color.white },
  // It stands on the ground of the page.
  logo: { backgroundColor: 'transparent' },
  divider: { height: 1, backgroundColor: color.brightGray },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.small },
});
