import type { BlockViewProps } from '@plovista/app/types';
import { useFresh } from '@plovista/core/hooks/drawing';
import { currencyHelper, toPercentage } from '@plovista/shopify/data/format/money';
import { isOffSale } from '@plovista/shopify/hooks/products/purchaseRules';
import { type ProductDetailState, useProductDetail } from '@plovista/shopify/hooks/products/useProductDetail';
import { useCountdown } from '@plovista/ui/countdown/useCountdown';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { styles as kit } from '@plovista/ui/styles';
import { StyleSheet, Text, View } from 'react-native';
import { ClaimButton } from './ClaimButton';
import { useDealSettings } from './settings';
import { useDealClaim } from './useDealClaim';

/** A deal on the product of the page, for as long as it lasts. */
export function DealCountdown({ onAction }: BlockViewProps) {
  const { productTag } = useDealSettings();
  const page = useProductDetail({ onAction });
  const product = page.product?.node;
  const isSoldOut = product?.availableForSale === false && !page.preOrderEnabled;
  const isForIt = productTag && page.tags?.includes(productTag) && !isOffSale(product) && !isSoldOut;
  return isForIt ? <DealCard key={page.productId} page={page} onAction={onAction} /> : null;
}

interface DealCardProps extends Pick<BlockViewProps, 'onAction'> {
  page: ProductDetailState;
}

function DealCard({ page, onAction }: DealCardProps) {
  const settings = useDealSettings();
  const { dealTitle = 'Deal price', timerMessage = 'Deal Ends in' } = settings;
  const offerPercentage = toPercentage(settings.offerPercentage) || 0;
  const { salePriceValue: price, productVariant } = page;
  const dealPrice = (price - (offerPercentage * price) / 100).toFixed(1);
  const priceText = useFresh(() => currencyHelper(dealPrice, productVariant?.price?.currencyCode));
  const claim = useDealClaim(page, settings.appCoupon, onAction);
  const [days, hours, minutes, seconds] = useCountdown(settings.countdownTimer ?? null);
  if (days + hours + minutes + seconds <= 0) return null;

  const icon = settings.dealThumbnailIcon?.url;
  return (
    <View style={[styles.card, settings.contentContainerStyle]}>
      <View style={styles.deal}>
        <View style={styles.line}>
          {icon && <UrlImage uri={icon} style={[styles.icon, settings.dealThumbnailIconStyle]} />}
          <Text style={[styles.title, settings.dealTitleStyle]}>{dealTitle}</Text>
        </View>
        <View style={styles.line}>
          <View style={[styles.badge, settings.percentageContainerStyle]}>
            <Text style={[styles.badgeText, settings.percentageTextStyle]}>{`Save ${offerPercentage}%`}</Text>
          </View>
          <Text style={[styles.price, settings.priceTextStyle]}>{priceText}</Text>
        </View>
        <View style={[styles.line, settings.timerContainerStyle]}>
          <Text style={[styles.text, settings.timerMessageStyle]}>{timerMessage}</Text>
          <Text
            style={[styles.time, settings.timerStyle]}
          >{`${days}d : ${hours}h : ${minutes}m : ${seconds}s`}</Text>
        </View>
        {settings.descriptionText ? (
          <Text style={[styles.text, settings.descriptionTextStyle]}>{settings.descriptionText}</Text>
        ) : null}
      </View>
      <ClaimButton {...claim} />
    </View>
  );
}

const { regular, medium, bold } = kit.fontFamily;

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    margin: 12,
    padding: 12,
    borderWidth: 1,
    borderColor: '#E9EDF1',
    borderRadius: 8,
    backgroundColor: '#FFFFFF',
  },
  deal: { flex: 1, gap: 6 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
  icon: { width: 20, height: 20 },
  title: { fontFamily: medium, fontSize: 14, color: '#1B1B1B' },
  badge: { paddingHorizontal: 6, paddingVertical: 2, borderRadius: 4, backgroundColor: '#1B1B1B' },
  badgeText: { fontFamily: medium, fontSize: 12, color: '#FFFFFF' },
  price: { fontFamily: bold, fontSize: 18, color: '#1B1B1B' },
  text: { flexShrink: 1, fontFamily: regular, fontSize: 12, color: '#4F4F4F' },
  time: { fontFamily: medium, fontSize: 12, color: '#1B1B1B', fontVariant: ['tabular-nums'] },
});
