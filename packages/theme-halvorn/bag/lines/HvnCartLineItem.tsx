import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import type { ShopifyCartLine } from '@plovista/shopify/data/client/documents/types';
import { useCartProduct } from '@plovista/shopify/hooks/cart/useCartProduct';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { AppModal } from '@plovista/ui/modal/AppModal';
import { hitArea } from '@plovista/ui/touchable/hitArea';
import { useState } from 'react';
import { ActivityIndicator, type ImageStyle, StyleSheet, View, type ViewStyle } from 'react-native';
import { GoogleAnalytics } from '../../analytics/GoogleAnalytics';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';
import { PassedVisitNotice } from '../../visits/PassedVisitNotice';
import { BagNotice } from '../BagNotice';
import { CartLineCustomisationSheet } from './CartLineCustomisationSheet';
import { GiftCardDetailsCard } from './GiftCardDetailsCard';
import { describeLine, type LineControl, summaryOf } from './garmentLine';
import { HvnAppointmentCard } from './HvnAppointmentCard';
import { linePrices } from './linePrices';
import { ShipByEstimate } from './ShipByEstimate';
import { useLineUpkeep } from './useLineUpkeep';

const { color, spacing } = HvnStyleTokens;

interface LineAttributes {
  __plovistaCustomStyles?: Partial<
    Record<'container' | 'cardContent' | 'priceDataContainer' | 'metaContainer' | 'metaItem', ViewStyle>
  > & { image?: ImageStyle };
}

/** One line of the bag: the garment in a line of words, what it costs, when it leaves, and what can be done with it. */
export function HvnCartLineItem(props: BlockViewProps<LineAttributes>) {
  const { attributes, blockData, onAction } = props;
  const own = attributes.__plovistaCustomStyles ?? {};
  const bagLine = blockData as ShopifyCartLine;
  const line = useCartProduct({ onAction, blockData });
  const { recommendation, isSwapping } = useLineUpkeep(bagLine);
  const [sheet, setSheet] = useState<LineControl>();

  const { title, discountTitle, isFreeGift } = line;
  const { isShipped, controls } = describeLine(bagLine);
  const prices = linePrices(line);
  const isSoldOut = line.quantity === 0;
  // A product's first picture may show another colour.
  const picture = line.imageUri || bagLine.merchandise.product.images.edges[0]?.node.url;

  const close = () => setSheet(undefined);
  const edit = () => {
    close();
    void line.openProduct({ extraParams: { cartProduct: bagLine } });
  };
  const press = (control: LineControl) => {
    if (control === 'EDIT SIZE') return edit();
    setSheet(control);
    if (control === 'VIEW CUSTOMISATIONS' || control === 'ADD CUSTOMISATIONS') {
      void GoogleAnalytics('view_customization_click', { product_name: title, cta_text: 'View Customize' });
    }
  };
  const card = { title, featureImg: picture, customAttributes: bagLine.attributes, onClose: close };

  return (
    <View style={[styles.line, own.container]}>
      <View style={styles.card}>
        <GuardedTouchable onPress={() => void line.openProduct()} aria-label={title}>
          <UrlImage uri={picture ?? ''} resizeMode="cover" style={[styles.picture, own.image]} />
        </GuardedTouchable>
        <View style={[styles.content, own.cardContent]}>
          <GuardedTouchable onPress={() => void line.openProduct()}>
            <HvnText size="semi" face="medium" numberOfLines={2}>
              {title}
            </HvnText>
          </GuardedTouchable>
          <HvnText size="small" color="lightText">
            {summaryOf(bagLine, recommendation)}
          </HvnText>
          {isSwapping ? (
            <ActivityIndicator size="small" color={color.primaryBlack} style={styles.spinner} />
          ) : isSoldOut ? (
            <HvnText size="md" face="medium" color={line.isBack ? 'green' : 'darkOrange'}>
              {line.isBack ? 'Back in Stock' : 'Out of Stock'}
            </HvnText>
          ) : (
            <View style={[styles.prices, own.priceDataContainer]}>
              {prices.before && (
                <HvnText color="textLight" style={styles.struck}>
                  {prices.before}
                </HvnText>
              )}
              <HvnText size="md" face="medium">
                {prices.total}
              </HvnText>
            </View>
          )}
          {isShipped && !isSoldOut && <ShipByEstimate variant={bagLine.merchandise} />}
          <View style={[styles.controls, own.metaContainer]}>
            <View style={[styles.ownControls, own.metaItem]}>
              {line.isBack && (
                <Link title="ADD AGAIN" name={title} onPress={() => void line.onQuantityChange(1)} />
              )}
              {controls.map((control) => (
                <Link key={control} title={control} name={title} onPress={() => press(control)} />
              ))}
            </View>
            {line.removeLoading ? (
              <ActivityIndicator size="small" color={color.primaryBlack} />
            ) : (
              line.canRemoveItem && (
                <Link title="Remove" name={title} onPress={() => void line.onRemoveItem()} />
              )
            )}
          </View>
        </View>
      </View>
      {(discountTitle || isFreeGift) && (
        <View style={styles.offer}>
          <Icon name="tag" size={14} color={color.textLight} />
          <HvnText size="small" color="textLight">
            {[discountTitle, isFreeGift && 'Free gift'].filter(Boolean).join('\n')}
          </HvnText>
        </View>
      )}
      {line.lineItemErrorMessages.map(({ messageId, errorMessage }) => (
        <BagNotice key={`${messageId} ${errorMessage}`} text={errorMessage} />
      ))}
      <PassedVisitNotice line={bagLine} />
      <AppModal
        isVisible={sheet !== undefined}
        onClose={close}
        placement="bottom"
        cornerRadius={20}
        label={title}
      >
        {sheet === 'VIEW DETAILS' && <GiftCardDetailsCard {...card} openProduct={edit} />}
        {sheet === 'VIEW APPOINTMENT DETAILS' && <HvnAppointmentCard {...card} openProduct={edit} />}
        {(sheet === 'VIEW CUSTOMISATIONS' || sheet === 'ADD CUSTOMISATIONS') && (
          <CartLineCustomisationSheet
            blockData={bagLine}
            title={title}
            salePrice={prices.total}
            featureImg={picture}
            onAction={onAction}
            onClose={close}
          />
        )}
      </AppModal>
    </View>
  );
}

interface LinkProps {
  title: string;
  /** What it is about, for those who only hear it. */
  name: string;
  onPress: () => void;
}

function Link({ title, name, onPress }: LinkProps) {
  const translate = useTranslate();
  return (
    <GuardedTouchable onPress={onPress} hitSlop={hitArea(20)} aria-label={`${translate(title)} ${name}`}>
      <HvnText size="mini" face="medium" style={styles.link}>
        {title}
      </HvnText>
    </GuardedTouchable>
  );
}

const styles = StyleSheet.create({
  line: {
    gap: spacing.small,
    padding: spacing.md,
    backgroundColor: color.white,
    borderBottomWidth: 1,
    borderBottomColor: color.brightGray,
  },
  card: { flexDirection: 'row', gap: spacing.base },
  picture: { width: 100, height: 130, borderRadius: spacing.small, backgroundColor: color.bgExLight },
  content: { flex: 1, gap: spacing.mini },
  prices: { flexDirection: 'row', alignItems: 'baseline', gap: spacing.small },
  struck: { textDecorationLine: 'line-through' },
  spinner: { alignSelf: 'flex-start' },
  controls: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    gap: spacing.small,
    marginTop: 'auto',
    paddingTop: spacing.small,
  },
  ownControls: { flexShrink: 1, gap: spacing.base },
  link: { textDecorationLine: 'underline' },
  offer: { flexDirection: 'row', gap: spacing.mini },
});
