import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps } from '@plovista/app/types';
import { useFresh } from '@plovista/core/hooks/drawing';
import { currencyHelper } from '@plovista/shopify/data/format/money';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { AppModal } from '@plovista/ui/modal/AppModal';
import { hitArea } from '@plovista/ui/touchable/hitArea';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { attributeOf } from '../../bag/rules/lineAttributes';
import { isMembershipLine } from '../../bag/rules/offers';
import { ShippingTruckSvg } from '../../icons';
import { ReviewPrompt } from '../../reviews/ReviewPrompt';
import { textOf } from '../../settings';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';
import { designOf, priceOf, recipientOf, summaryOf } from './orderLine';
import { OrderAppointmentSheet, OrderCustomisationSummary, OrderGiftCardSheet } from './orderSheets';
import { ShippingMessageView } from './ShippingMessageView';
import { estimate, type OrderLineStatus, useOrderLineStatus } from './useOrderLineStatus';

const { color, spacing } = HvnStyleTokens;

type Sheet = 'design' | 'recipient' | 'appointment';

/** One garment of an order: what it is, what it cost, how it was designed and how far it is. */
export function HvnOrderItemCard(props: BlockViewProps) {
  const { onAction, blocksViewItemIndex = 0 } = props;
  const garment = useOrderLineStatus(props);
  const { lineItem, title, featureImg, openProduct, isBespokeProduct } = garment;
  const bespokeImage = textOf('bespokeImage');
  const [sheet, setSheet] = useState<Sheet>();

  const { customAttributes = [], variant } = lineItem;
  const design = designOf(garment.customizedAttributes, customAttributes);
  const recipient = recipientOf(customAttributes);
  const isFollowed = !(variant && isMembershipLine(variant));
  const isGiftCard = variant?.product?.productType === 'Gift Card';
  const isDivided = garment.sizeColor !== '' && !isGiftCard;
  const close = () => setSheet(undefined);
  const card = { title: title ?? '', featureImg, onClose: close };

  return (
    <View style={[styles.card, blocksViewItemIndex % 2 === 1 && styles.odd]}>
      <GuardedTouchable
        childDisable={isBespokeProduct}
        onPress={() => void openProduct()}
        aria-label={title}
        style={StyleSheet.absoluteFill}
      />
      <View style={styles.garment}>
        <View style={styles.untouched}>
          <UrlImage uri={featureImg || bespokeImage} resizeMode="cover" style={styles.picture} />
        </View>
        <View style={styles.texts}>
          <View style={styles.untouched}>
            <HvnText size="semi" face="medium" numberOfLines={1}>
              {title}
            </HvnText>
            <HvnText size="small" color="lightText">
              {summaryOf(lineItem)}
            </HvnText>
            <Price garment={garment} />
          </View>
          <View style={styles.links}>
            {design.length > 0 && (
              <Link text="View Customisations" about={title} onPress={() => setSheet('design')} />
            )}
            {recipient && (
              <>
                {isDivided && <HvnText size="mini"> | </HvnText>}
                <Link text="View Details" about={title} onPress={() => setSheet('recipient')} />
              </>
            )}
            {attributeOf(customAttributes, 'appointmentDate') && (
              <Link text="View Details" about={title} onPress={() => setSheet('appointment')} />
            )}
          </View>
          {isFollowed && <State garment={garment} />}
        </View>
      </View>
      {isFollowed && garment.shippingMessage !== '' && (
        <View style={styles.shipping}>
          <ShippingTruckSvg style={styles.truck} />
          <ShippingMessageView
            htmlContent={
              garment.shippingMessage === estimate
                ? `${estimate}${garment.shippingValue}`
                : garment.shippingMessage
            }
            trackingUrl={garment.trackingUrl}
            onAction={onAction}
          />
        </View>
      )}
      {variant?.product && isFollowed && !isGiftCard && (
        <ReviewPrompt productId={variant.product.id} title={title} onAction={onAction} />
      )}
      <AppModal
        isVisible={sheet !== undefined}
        onClose={close}
        placement="bottom"
        cornerRadius={20}
        dim={0.7}
        label={sheet === 'design' ? 'Customisations' : 'View Details'}
      >
        {sheet === 'design' && <OrderCustomisationSummary {...card} attributes={design} />}
        {sheet === 'recipient' && <OrderGiftCardSheet {...card} customAttributes={recipient ?? []} />}
        {sheet === 'appointment' && <OrderAppointmentSheet {...card} customAttributes={customAttributes} />}
      </AppModal>
    </View>
  );
}

const Struck = ({ children }: { children: string }) => (
  <HvnText color="textLight" style={styles.struck}>
    {children}
  </HvnText>
);

/** What was taken off a whole order stands behind the old price, what was taken off the garment before it. */
function Price({ garment }: { garment: OrderLineStatus }) {
  const { lineItem, lineItemPrice, originalTotalPrice } = garment;
  const price = priceOf(lineItem);
  const [own, before, total] = useFresh(() => [price, originalTotalPrice, lineItemPrice].map(amountText));
  const isReducedFurther = price !== Number(lineItemPrice);
  return (
    <HvnText face="medium">
      {isReducedFurther && before && <Struck>{before}</Struck>}
      {isReducedFurther ? `   ${own}` : `${total} `}
      {!isReducedFurther && before && before !== total && <Struck>{before}</Struck>}
    </HvnText>
  );
}

const amountText = (amount: unknown) => currencyHelper(amount);

/** How far the garment is, and whether it fits. */
function State({ garment }: { garment: OrderLineStatus }) {
  const { shippingStatusMessage: state, shippingStatusMessageColor, trailStatus } = garment;
  if (!state) return null;
  return (
    <HvnText
      size="small"
      face="medium"
      color={shippingStatusMessageColor || 'primaryBlack'}
      style={styles.state}
    >
      {state}
      {trailStatus !== '' && (
        <HvnText size="small" face="medium" color="#F48462">{` • ${trailStatus}`}</HvnText>
      )}
    </HvnText>
  );
}

function Link({ text, about, onPress }: { text: string; about?: string; onPress: () => void }) {
  const translate = useTranslate();
  return (
    <GuardedTouchable
      onPress={onPress}
      hitSlop={hitArea(18)}
      aria-label={`${translate(text)} ${about ?? ''}`}
    >
      <HvnText size="mini" color="primary">
        {text}
      </HvnText>
    </GuardedTouchable>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.base, padding: spacing.md, backgroundColor: color.white },
  odd: { backgroundColor: color.txtBackground },
  garment: { flexDirection: 'row', gap: spacing.base, pointerEvents: 'box-none' },
  // A press on it is one on the card below.
  untouched: { gap: spacing.mini, pointerEvents: 'none' },
  picture: {
    width: 90,
    minHeight: 110,
    flexGrow: 1,
    borderRadius: spacing.small,
    backgroundColor: color.bgExLight,
  },
  texts: { flex: 1, gap: spacing.mini, pointerEvents: 'box-none' },
  struck: { textDecorationLine: 'line-through' },
  links: { flexDirection: 'row', flexWrap: 'wrap', pointerEvents: 'box-none' },
  state: { marginTop: 'auto', textAlign: 'right', textTransform: 'capitalize', pointerEvents: 'none' },
  shipping: { flexDirection: 'row', gap: spacing.small },
  truck: { marginTop: 3 },
});
