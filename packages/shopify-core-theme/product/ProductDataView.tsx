/*
 * Draws a product's brand, stock, rating, title, prices, tax note and vendor from figures that the
 * caller has worked out. The only state it keeps is whether the price sheet is open: a press on
 * the price row opens it, and `PriceDetails` closes it through its callback. Where a colour can be
 * set in several places, the brand colour comes first, then the block's own style, then a fixed
 * value. Plug-ins can supply a reviews component through a filter; the default one draws nothing.
 */
import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { useFilter } from '@plovista/core/hooks/drawing';
import { isFalse } from '@plovista/core/switches';
import { Badge } from '@plovista/ui/rows/Badge';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { hitArea } from '@plovista/ui/touchable/hitArea';
import { type ComponentType, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { StartText } from '../text/StartText';
import { PriceDetails, type PriceDetailsProps } from './PriceDetails';
import type { ProductDataAttributes } from './productDataAttributes';
import { StockStatus } from './StockStatus';

/**
 * Merges the filter into the shared interface, so that the compiler knows its name and the
 * component it passes along. Nothing of this remains at run time.
 */
declare module '@plovista/core/hooks/points' {
  interface Filters {
    'plovista-product-data-reviews': (View: Reviews) => Reviews;
  }
}

type Reviews = ComponentType<Pick<BlockViewProps, 'pageDispatch' | 'attributes'> & { from: string }>;
/**
 * Stands outside the view so that it is the same component on each render. One created inside
 * would be a new type every time, and React would remount it.
 */
const NoReviews: Reviews = () => null;

/** What the block tells of its product. */
interface ProductFigures {
  title?: string;
  salePrice?: string;
  /** What it cost before. */
  regularPrice?: string;
  /**
   * Brings in the percentage and allows the struck price, and without it the price sheet can't be
   * opened.
   */
  onSale: boolean;
  /**
   * Shown as it stands, so a percent sign or any wording has to be in it already.
   */
  salePercentage?: string | null;
  average_rating?: unknown;
  ratingColor?: string;
  tax_included_text?: string | null;
  isInStock: boolean;
  /**
   * Hides only the stock text; a phrase given in the attributes still shows.
   */
  isStockHidden: boolean;
}

interface ProductDataViewProps
  extends Pick<BlockViewProps<ProductDataAttributes>, 'attributes' | 'pageDispatch'> {
  figures: ProductFigures;
  /** What there is to know of the reduction, in money and in words. */
  savings: Pick<PriceDetailsProps, 'savedAmount' | 'reduction'>;
  /**
   * Chosen by the caller, while the ids of the rating badge, the tax note and the price button are
   * fixed in the view.
   */
  testIds: Record<'stock' | 'title' | 'salePrice' | 'regularPrice' | 'salePercentage', string>;
  vendorColor?: string;
  /** Stands below the price. */
  children?: ReactNode;
}

/** What a product is called, what it costs and whether it can be had. */
export function ProductDataView({
  attributes,
  pageDispatch,
  figures,
  savings,
  testIds,
  vendorColor,
  children,
}: ProductDataViewProps) {
  // The empty `customStyles` lets the colour lookups below run when the attribute is missing. A
  // destructuring default covers undefined only, not null.
  const { priceDetailModal = true, priceSale = '0', brandName, vendorName, customStyles = {} } = attributes;
  // Both levels fall back to an empty object, so that a block without styles of its own yields
  // undefined below and the fixed colours take over.
  const { product_data: ownStyles = {} } = attributes.__plovistaCustomStyles ?? {};
  const translate = useTranslate();
  const [isOpen, setIsOpen] = useState(false);
  // Needs its capital letter, since JSX takes lower-case names for native elements.
  const Reviews = useFilter('plovista-product-data-reviews', NoReviews);

  // `PriceDetails` requires strings, and an empty regular price makes it leave out the parts that
  // depend on it.
  const { salePrice = '', regularPrice = '', salePercentage, onSale } = figures;
  // The setting may arrive as text, and the string 'false' is truthy, so truthiness alone isn't
  // enough and `isFalse` is asked as well. When this is false, the price row acts as plain text:
  // no press, hint, icon or larger touch area.
  const hasDetails = onSale && Boolean(priceDetailModal) && !isFalse(priceDetailModal);
  // The rating's type is unknown, so it is converted first. '4.5' shows the badge; 0, an empty
  // string and undefined, which becomes NaN, don't.
  const isRated = Number(figures.average_rating) > 0;

  // `PriceDetails` is rendered even while closed and told by `isVisible` when to show. `savings`
  // is spread first there, so the props named after it win.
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
            testId={testIds.stock}
            isInStock={figures.isInStock}
            isHidden={figures.isStockHidden}
            phrase={attributes.stockPhrase}
            brandColor={customStyles.brandColor?.primary}
            styles={ownStyles}
          />
        </View>
        <View style={styles.rating}>
          <Reviews from="product-data" pageDispatch={pageDispatch} attributes={attributes} />
          {isRated && (
            <Badge
              testId="average_rating"
              text={String(figures.average_rating)}
              color={figures.ratingColor}
              iconName="star"
              customStyles={{ containerStyle: customStyles.reviewBadgeStyle ?? ownStyles.rating_badge }}
            />
          )}
        </View>
      </View>
      <StartText testId={testIds.title} size="md" color="#1B1B1B" accessibilityRole="header">
        {figures.title}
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
        <ThemeText testId={testIds.salePrice} size="lg" fontFamily="bold">
          {salePrice}
        </ThemeText>
        {onSale && priceSale ? (
          <ThemeText
            testId={testIds.regularPrice}
            size="sm"
            color={ownStyles.strike_price?.color ?? '#A9AEB7'}
            style={styles.struck}
          >
            {regularPrice}
          </ThemeText>
        ) : null}
        {onSale && (
          <ThemeText
            testId={testIds.salePercentage}
            size="sm"
            color={customStyles.brandColor?.secondary ?? ownStyles.offer_percent?.color ?? '#16A34A'}
          >
            {salePercentage}
          </ThemeText>
        )}
        {hasDetails && <Icon name="info" size={14} color="#A9AEB7" style={ownStyles.more_info_icon} />}
      </AppTouchable>
      {children}
      {figures.tax_included_text ? (
        <ThemeText testId="tax-included" color="#A9AEB7">
          {figures.tax_included_text}
        </ThemeText>
      ) : null}
      {vendorName ? (
        <ThemeText>
          {translate('Sold By:')}
          <ThemeText color={vendorColor}>{vendorName}</ThemeText>
        </ThemeText>
      ) : null}
      <PriceDetails
        {...savings}
        salePrice={salePrice}
        regularPrice={regularPrice}
        onSale={onSale}
        isVisible={isOpen}
        onClose={() => setIsOpen(false)}
        savingsColor={ownStyles.offer_percent?.color}
      />
    </View>
  );
}

/**
 * `prices` is aligned to the start so that only the prices take a press, not the full width of the
 * block. It wraps, as `status` does, when long prices or large text run out of room.
 */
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
