/*
 * Draws the block that offers the product of a page and its companions at one price. The outer
 * component decides whether there is anything to offer; the inner one holds the bundle's state and
 * shares it with the sheet, where the choosing and buying happen. The block's own button only
 * opens the sheet, so its total is for the whole set, whatever is ticked there.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { useFresh } from '@plovista/core/hooks/drawing';
import { isOn } from '@plovista/core/switches';
import type { ProductEdge, VariantRecord } from '@plovista/shopify/data/catalogue/productRecord';
import { currencyHelper } from '@plovista/shopify/data/format/money';
import { amountOf } from '@plovista/shopify/hooks/products/prices';
import { useProductDetail } from '@plovista/shopify/hooks/products/useProductDetail';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import sum from 'lodash/sum';
import { Fragment, useState, useTransition } from 'react';
import { StyleSheet, View } from 'react-native';
import { StyledButton } from '../StyledButton';
import { BundlePicture, usePictureSize } from './BundlePicture';
import { BundleSheet } from './BundleSheet';
import { rupeeText } from './rupeeText';
import { useBundleSettings } from './settings';
import { useBundle, useCompanions } from './useBundle';

/** Offers the product of the page together with what goes with it. */
export function PdpBundle({ onAction }: BlockViewProps) {
  const { product, productVariant, salePriceValue } = useProductDetail({ onAction });
  const companions = useCompanions(product);
  // A missing quantity becomes NaN, or 0 when it is null, and neither is above 0, so unknown stock
  // hides the block just as sold-out stock does.
  const isInStock = productVariant?.availableForSale && Number(productVariant.quantityAvailable) > 0;
  // The hooks above must run at each drawing, so the return comes after them. Bundle is a
  // component of its own, so its hooks start only when there is something to offer; when the
  // variant sells out it unmounts and its choices are lost.
  if (!product || !isInStock || companions.length === 0) return null;
  return (
    <Bundle
      product={product}
      variant={productVariant}
      price={salePriceValue}
      companions={companions}
      onAction={onAction}
    />
  );
}

interface BundleProps extends Pick<BlockViewProps, 'onAction'> {
  product: ProductEdge;
  /** That the page shows. */
  variant: VariantRecord;
  price: number;
  companions: ProductEdge[];
}

function Bundle({ product, variant, price, companions, onAction }: BundleProps) {
  const settings = useBundleSettings();
  const { blockTitle = 'Frequently bought together', buttonTitle, buttonIconColor = 'white' } = settings;
  const size = usePictureSize(product.node);
  // Companions come first and the page's product last. That is the order of the rows in the sheet
  // and of the lines sent to the bag, while the pictures below begin with the page's product.
  const bundle = useBundle([...companions, product], variant, onAction);
  const [isOpen, setOpen] = useState(false);
  // As a transition, opening lets the button show its spinner while the sheet is being rendered.
  const [isOpening, startOpening] = useTransition();

  // A companion counts with its lowest variant price, whereas the sheet adds up the chosen
  // variants, so the two totals can differ.
  const prices = companions.map(({ node }) => amountOf(node.priceRange?.minVariantPrice));
  // A search service may know of a product without its price.
  const hasTotal = [price, ...prices].every(Boolean);
  // Shown only when hasTotal holds, and that takes a price of 0 or NaN for unknown too. Three
  // garments at 1,690 give 5,070.
  const total = price + sum(prices);
  const currency = product.node.priceRange?.minVariantPrice?.currencyCode;
  // An empty buttonTitle counts as unset, so both branches fall back to the default words.
  const title = useFresh(() => {
    if (!hasTotal) return buttonTitle || 'Buy all';
    return buttonTitle
      ? `${buttonTitle} ${currencyHelper(total.toFixed(2), currency)}`
      : `Buy all for ${rupeeText(total, currency)}`;
  });
  const open = (productId: string) => void onAction?.({ action: 'OPEN_PRODUCT', productId });

  return (
    <View style={[styles.card, settings.contentContainerStyle]}>
      {!isOn(settings.hideBlockTitle) && (
        <ThemeText size="md" fontFamily="bold" style={settings.blockTitleTextStyle}>
          {blockTitle}
        </ThemeText>
      )}
      <View style={[styles.pictures, companions.length < 2 && styles.few]}>
        <BundlePicture
          product={product.node}
          variant={variant}
          size={size}
          style={settings.ProductImageStyle}
        />
        {companions.map(({ node }) => (
          <Fragment key={node.id}>
            <Icon name="plus" size={16} color={settings.plusIconColor ?? 'black'} />
            <BundlePicture
              product={node}
              size={size}
              style={settings.ProductImageStyle}
              onPress={() => open(node.id)}
            />
          </Fragment>
        ))}
      </View>
      <StyledButton
        title={title}
        onPress={() => startOpening(() => setOpen(true))}
        isBusy={isOpening}
        spinnerColor={buttonIconColor}
        icon={<Icon name="chevron-right" size={16} color={buttonIconColor} />}
        style={[styles.button, settings.buttonStyle]}
        textStyle={settings.buttonTitleStyle}
      />
      <BundleSheet
        bundle={bundle}
        currency={currency}
        pictureSize={size}
        isOpen={isOpen}
        onClose={() => setOpen(false)}
        onOpenProduct={open}
      />
    </View>
  );
}

/**
 * With one companion, space-between would push the two pictures to the outer edges. The few style
 * stands later in the array and so overrides it.
 */
const styles = StyleSheet.create({
  card: { gap: 14, padding: 16, backgroundColor: '#FFFFFF' },
  pictures: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  few: { justifyContent: 'space-evenly' },
  button: { minHeight: 45, borderRadius: 16 },
});
