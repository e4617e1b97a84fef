/*
 * Draws the top of a product's texts from a record and from prices that are already written out as
 * text. The badges come from the product's tags and the onSale flag, while the price line rewrites
 * the given texts and the member price reads its number back out of salePrice. It holds no state,
 * so the product page and the quick view can both use it with prices from different sources.
 */
import type { OnAction } from '@plovista/app/types';
import type { ProductRecord } from '@plovista/shopify/data/catalogue/productRecord';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { rewritePrice, rupeesIn } from '../../ui/rupees';
import { MemberPrice } from './MemberPrice';
import { productMake } from './productMake';
import { Rating } from './Rating';
import type { RatedProduct } from './rating';

const { color, spacing } = HvnStyleTokens;

interface ProductHeadProps {
  /**
   * May be undefined while there is no product; the head then still draws its title and prices,
   * without a rating.
   */
  product: (Partial<ProductRecord> & RatedProduct) | undefined;
  title?: string;
  salePrice?: string | null;
  /** Empty unless the product is reduced. */
  regularPrice?: string | null;
  salePercentage?: string | null;
  /**
   * Drives the "Sale" badge alone. The struck price depends on regularPrice, so the two have to be
   * passed in step.
   */
  onSale?: boolean;
  onAction?: OnAction;
  /** Leads to the reviews. Without it the rating can only be read. */
  onRatingPress?: () => void;
}

function Badge({ text, isWarm = false }: { text: string; isWarm?: boolean }) {
  return (
    <View style={[styles.badge, { backgroundColor: isWarm ? color.lightOrange : '#FDECEC' }]}>
      <HvnText size="nano" color={isWarm ? '#8A5A00' : 'darkOrange'}>
        {text}
      </HvnText>
    </View>
  );
}

/** In whole rupees. Fractions that are next to nothing go up first. */
const wholeNumber = (price: number) => String(Math.floor(Math.round(price * 10) / 10));

/** The head of a product's texts: how it is made, its rating, title and price. */
export function ProductHead({
  product = {},
  title,
  salePrice,
  regularPrice,
  salePercentage,
  onSale = false,
  onAction,
  onRatingPress,
}: ProductHeadProps) {
  const { productType, tags = [] } = product;
  // Case is ignored, so "__LABEL:New" counts too, but the rest of the tag has to match in full.
  const isNew = tags.some((tag) => tag.toLowerCase() === '__label:new');
  // A reduced product shows its old price instead of a member price. The two types are compared
  // with their exact case, so "Membership" would still get the line.
  const isForMembers = !regularPrice && productType !== 'membership' && productType !== 'Gift Card';
  // The old price goes through wholeNumber and loses its "₹": 999.96 is first rounded to 1000,
  // while 999.5 becomes 999. The sale price keeps its fraction and gets "₹" right before the
  // number. A text in another currency stays as it is, and rupeesIn then gives NaN, for which
  // MemberPrice draws nothing.
  return (
    <View style={styles.head}>
      <View style={styles.topLine}>
        <View style={styles.badges}>
          {productMake(product) === 'Custom-Made' && <Badge text="Customisable" isWarm />}
          {isNew && <Badge text="New" />}
          {onSale && <Badge text="Sale" />}
        </View>
        <Rating product={product} onPress={onRatingPress} />
      </View>
      <HvnText size="lg" face="medium" accessibilityRole="header">
        {title}
      </HvnText>
      <HvnText size="md" face="medium">
        {regularPrice ? (
          <>
            <HvnText size="base" color="textSemiLight" style={styles.struck}>
              {rewritePrice(regularPrice, wholeNumber)}
            </HvnText>
            {'   '}
          </>
        ) : null}
        {`${rewritePrice(salePrice, (price) => `₹${price}`)} `}
        {salePercentage ? <HvnText size="mini" color="pink">{` ${salePercentage} Off  `}</HvnText> : null}
        <HvnText size={10} color="lightText">
          incl. of all taxes
        </HvnText>
      </HvnText>
      {isForMembers && <MemberPrice price={rupeesIn(salePrice)} onAction={onAction} />}
    </View>
  );
}

const styles = StyleSheet.create({
  head: { gap: spacing.small, paddingHorizontal: spacing.md, paddingVertical: spacing.base },
  topLine: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  badges: { flexDirection: 'row', gap: spacing.mini },
  badge: { paddingHorizontal: spacing.small, paddingVertical: spacing.nano, borderRadius: 4 },
  struck: { textDecorationLine: 'line-through' },
});
