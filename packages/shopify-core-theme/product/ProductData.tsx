import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { useFilter } from '@plovista/core/hooks/drawing';
import { isFalse } from '@plovista/core/switches';
import { SlotBlock } from '@plovista/shopify/blocks/SlotBlock';
import { useProductDetail } from '@plovista/shopify/hooks/products/useProductDetail';
import { Badge } from '@plovista/ui/rows/Badge';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { hitArea } from '@plovista/ui/touchable/hitArea';
import { type ComponentType, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { StartText } from '../text/StartText';
import { PriceDetails } from './PriceDetails';
import type { ProductDataAttributes } from './productDataAttributes';
import { StockStatus } from './StockStatus';

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'plovista-product-data-reviews': (View: Reviews) => Reviews;
  }
}

type Reviews = ComponentType<Pick<BlockViewProps, 'pageDispatch' | 'attributes'> & { from: string }>;
const NoReviews: Reviews = () => null;

/** What a product is called, what it costs and whether it can be had, in the variant that is chosen. */
export function ProductData(props: BlockViewProps<ProductDataAttributes>) {
  const { attributes, pageDispatch } = props;
  const { priceDetailModal = true, priceSale = '0', brandName, vendorName, customStyles = {} } = attributes;
  const { product_data: ownStyles = {} } = attributes.__plovistaCustomStyles ?? {};
  const detail = useProductDetail(props);
  const translate = useTranslate();
  const [isOpen, setIsOpen] = useState(false);
  const Reviews = useFilter('plovista-product-data-reviews', NoReviews);

  const { salePrice, regularPrice, salePercentage, onSale } = detail;
  const hasDetails = onSale && Boolean(priceDetailModal) && !isFalse(priceDetailModal);
  const isRated = Number(detail.average_rating) > 0;

  return (
    <View style={styles.block}>
      <View style={styles.meta}>
        <View style={styles.status}>
          {brandName ? (
            <ThemeText size="sm" fontFamily="bold" style={styles.brand}>
              {brandName}
            </ThemeText>
          ) : null}
          <StockStatus
            isInStock={detail.currentVariantInStock !== false}
            isHidden={detail.preOrderEnabled}
            phrase={attributes.stockPhrase}
            brandColor={customStyles.brandColor?.primary}
            styles={ownStyles}
          />
        </View>
        <View style={styles.rating}>
          <Reviews
            from="product-data"
            pageDispatch={pageDispatch}
            attributes={{ ...attributes, id: detail.productId }}
          />
          {isRated && (
            <Badge
              testId="average_rating"
              text={String(detail.average_rating)}
              iconName="star"
              customStyles={{ containerStyle: customStyles.reviewBadgeStyle ?? ownStyles.rating_badge }}
            />
          )}
        </View>
      </View>
      <StartText testId="product-title" size="md" color="#1B1B1B" accessibilityRole="header">
        {detail.title || detail.product?.node?.title}
      </StartText>
      <AppTouchable
        testID="price-detail-button"
        disabled={!hasDetails}
        accessibilityRole={hasDetails ? 'button' : 'text'}
        accessibilityHint={hasDetails ? translate('Price details') : undefined}
        onPress={() => setIsOpen(true)}
        hitSlop={hasDetails ? hitArea(24) : undefined}
        style={({ pressed }) => [styles.prices, pressed && styles.pressed]}
      >
        <ThemeText testId="sale-price" size="lg" fontFamily="bold">
          {salePrice}
        </ThemeText>
        {onSale && priceSale ? (
          <ThemeText
            testId="regular-price"
            size="sm"
            color={ownStyles.strike_price?.color ?? '#A9AEB7'}
            style={styles.struck}
          >
            {regularPrice}
          </ThemeText>
        ) : null}
        {onSale && (
          <ThemeText
            testId="sale-percentage"
            size="sm"
            color={customStyles.brandColor?.secondary ?? ownStyles.offer_percent?.color ?? '#16A34A'}
          >
            {salePercentage}
          </ThemeText>
        )}
        {hasDetails && <Icon name="info" size={14} color="#A9AEB7" style={ownStyles.more_info_icon} />}
      </AppTouchable>
      <SlotBlock {...props} slotId="pdp-below-price" />
      {detail.tax_included_text ? (
        <ThemeText testId="tax-included" color="#A9AEB7">
          {detail.tax_included_text}
        </ThemeText>
      ) : null}
      {vendorName ? <ThemeText>{`${translate('Sold By:')} ${vendorName}`}</ThemeText> : null}
      <PriceDetails
        {...detail}
        isVisible={isOpen}
        onClose={() => setIsOpen(false)}
        savingsColor={ownStyles.offer_percent?.color}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 6, paddingHorizontal: 12, paddingVertical: 12, backgroundColor: '#FFFFFF' },
  meta: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  status: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  brand: { paddingEnd: 8, borderEndWidth: 1, borderEndColor: '#D4D4D4' },
  rating: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', alignSelf: 'flex-start', gap: 8 },
  pressed: { opacity: 0.7 },
  struck: { textDecorationLine: 'line-through' },
});
