/*
 * Draws the panel with a product's title and price, in one form for gift cards and another for all
 * else. The garment's form takes its state from useCustomisation: whether a size is saved decides
 * which button shows and how high the panel floats, and the same object drives the size sheet and
 * the modal after adding. Prices come in as text and are turned into a number only to work out
 * what members pay.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { useFresh } from '@plovista/core/hooks/drawing';
import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { useProductDetail } from '@plovista/shopify/hooks/products/useProductDetail';
import { StyleSheet, View } from 'react-native';
import { AddedToBagModal } from '../../bag/AddedToBagModal';
import { CustomiserSheet } from '../../customiser/CustomiserSheet';
import { useCustomisation } from '../../customiser/useCustomisation';
import { settings } from '../../settings';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnButton } from '../../ui/HvnButton';
import { HvnText } from '../../ui/HvnText';
import { rewritePrice, rupeesIn, wholeRupees } from '../../ui/rupees';
import type { BagTexts } from '../buyBar/bagTexts';
import { Denominations } from '../giftCard/Denominations';
import { memberPriceOf } from '../memberPriceOf';
import type { Metafield } from '../metafields';
import { MemberPrice } from '../title/MemberPrice';
import { ProductKindBadge } from './ProductKindBadge';

const { color, spacing } = HvnStyleTokens;

type Props = BlockViewProps<BagTexts>;

/** As in "Member Price (10% off)₹900". */
function memberText(price: number): string {
  // Without a discount the brackets go, and memberPriceOf gives the full price: 1000 stays 1000,
  // while 10 percent makes it 900.
  const { membership_discount_percentage: discount } = settings;
  return `Member Price ${discount ? `(${discount}% off)` : ''}${wholeRupees(memberPriceOf(price))}`;
}

/** Sums a product up above the way into the bag. */
export function ProductSummary(props: Props) {
  // The two forms are components of their own, so the garment's hooks are not called for a gift
  // card or before the product is there.
  const { product } = useProductDetail({});
  if (!product?.node) return null;
  return product.node.productType === 'Gift Card' ? (
    <GiftCardSummary {...props} />
  ) : (
    <GarmentSummary {...props} product={product} />
  );
}

function GiftCardSummary(props: Props) {
  const { title, salePrice } = props.attributes;
  return (
    <View style={styles.panel}>
      <View style={styles.line}>
        <Title text={title} />
        <HvnText face="medium" size="md">
          {rewritePrice(salePrice)}
        </HvnText>
      </View>
      <Denominations props={props} opensUp />
    </View>
  );
}

const Title = ({ text }: { text?: string }) => (
  <HvnText face="medium" size="md" numberOfLines={1} style={styles.title}>
    {text}
  </HvnText>
);

/**
 * With a saved size the title gets "Edit Size". Without one, "Select Size" shows only if the
 * garment is for sale, so a sold-out garment has neither. Both open the same sheet.
 */
function GarmentSummary({ product, ...props }: Props & { product: ProductEdge }) {
  const { attributes, onAction } = props;
  const { title, salePrice } = attributes;
  // The record's own type does not declare this metafield, so it is added here as one that may be
  // missing.
  const garment: ProductEdge['node'] & { custom_product_tat?: Metafield } = product.node;
  const sheet = useCustomisation(props, 'sizora');
  const price = rupeesIn(salePrice);
  const member = useFresh(() => memberText(price));
  // An empty value counts as a missing one and gives "Ships in 1 day"; "5" gives "Ships in 5
  // days".
  const days = garment.custom_product_tat?.value || '1';
  // Anything but true counts as no size, also a state that is not known yet.
  const hasSize = sheet.sizeSaved === true;
  // The later style wins: the floating one replaces the panel's bottom padding, and the last lifts
  // the panel by the height of the bar, from 0 to 65, once that bar shows.
  return (
    <View style={[styles.panel, styles.floating, { bottom: hasSize ? barHeight : 0 }]}>
      <ProductKindBadge product={garment} />
      <View style={styles.line}>
        <Title text={title} />
        {hasSize && (
          <GuardedTouchable onPress={sheet.open} hitSlop={12}>
            <HvnText size="small" face="medium" style={styles.link}>
              Edit Size
            </HvnText>
          </GuardedTouchable>
        )}
      </View>
      <View style={styles.line}>
        <HvnText face="medium" size="md">
          {`${rewritePrice(salePrice)} `}
          <HvnText size={10} color="lightText">
            incl. of all taxes
          </HvnText>
        </HvnText>
        <HvnText size="small" color="lightText">
          {`Ships in ${days} ${Number(days) === 1 ? 'day' : 'days'}`}
        </HvnText>
      </View>
      {garment.productType !== 'membership' && (
        <MemberPrice price={price} text={member} onAction={onAction} />
      )}
      {!hasSize && garment.availableForSale && (
        <View style={styles.choice}>
          <HvnButton title="Select Size" onPress={sheet.open} />
        </View>
      )}
      <CustomiserSheet
        visible={sheet.visible}
        close={sheet.close}
        uri={sheet.bookingUrl}
        onMessage={sheet.onMessage}
        loadingConfig={{ type: 'sizora', productType: garment.productType }}
      />
      <AddedToBagModal
        showModal={sheet.successCartModal}
        hideModal={sheet.closeSuccessCartModal}
        product={product}
        attributes={attributes}
        onAction={async (action) => {
          // The modal closes only after the action is done, and the result still goes back to the
          // modal. If the action throws, the line that closes is not reached and the modal stays.
          const result = await onAction?.(action);
          sheet.closeSuccessCartModal();
          return result;
        }}
      />
    </View>
  );
}

/** The way into the bag shows below the panel as soon as there is a size. */
const barHeight = 65;

/**
 * The floating panel is placed absolutely and takes no room in the layout, so its distance from
 * the bottom has to be set by hand above.
 */
const styles = StyleSheet.create({
  panel: {
    gap: spacing.small,
    paddingHorizontal: spacing.md,
    paddingTop: spacing.base,
    paddingBottom: spacing.nano,
    backgroundColor: color.white,
  },
  floating: {
    position: 'absolute',
    left: 0,
    right: 0,
    paddingBottom: spacing.base,
    borderTopLeftRadius: spacing.md,
    borderTopRightRadius: spacing.md,
    boxShadow: '0 -4px 16px #0000001F',
  },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.base },
  title: { flexShrink: 1 },
  link: { textDecorationLine: 'underline' },
  choice: { paddingTop: spacing.base, borderTopWidth: 1, borderColor: color.border1 },
});
