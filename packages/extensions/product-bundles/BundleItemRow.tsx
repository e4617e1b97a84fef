/*
 * Draws one product of a bundle and reports what the shopper decides about it. The selection
 * belongs to the parent: it comes in as `item`, and each change goes back through `onChange` as a
 * whole new selection. The row itself only remembers which option is open. Ticking and choosing
 * both ask `findOpenOption` what is still undecided, so the shopper is led from one option to the
 * next.
 */
import { useTranslate } from '@plovista/app/theme/translations';
import { useFresh } from '@plovista/core/hooks/drawing';
import { needsPage } from '@plovista/shopify/data/catalogue/needsPage';
import type { ProductRecord } from '@plovista/shopify/data/catalogue/productRecord';
import { isOffSale } from '@plovista/shopify/hooks/products/purchaseRules';
import { useShopifyProductV2 } from '@plovista/shopify/hooks/products/useShopifyProductV2';
import { Button } from '@plovista/ui/buttons/Button';
import { StepperButton } from '@plovista/ui/buttons/StepperButton';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { sheetDelay } from '@plovista/ui/modal/sheetDelay';
import { TickBox } from '@plovista/ui/selection/TickBox';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BundlePrices } from './BundlePrices';
import { type BundleItemSelection, chooseOption, findOpenOption } from './bundleSelection';
import { Select } from './Select';

interface BundleItemRowProps {
  product: ProductRecord;
  item: BundleItemSelection;
  /**
   * Gets the complete selection that replaces `item`. The row shows a change only once the parent
   * passes it back.
   */
  onChange: (item: BundleItemSelection) => void;
}

/**
 * A product of the bundle: whether the shopper wants it, in which size, and how many. One that is made to measure leads to
 * its page, where it is bought.
 */
export function BundleItemRow({ product, item, onChange }: BundleItemRowProps) {
  const translate = useTranslate();
  const { title = '', featureImageUrl, openProduct } = useShopifyProductV2({ product });
  /** The option whose values are open to choose from. */
  const [opened, setOpened] = useState<string>();
  const { selected, quantity, selectedOptions, selectedVariant } = item;
  const isMeasured = useFresh(() => needsPage(product));
  // Governs the option lists, the stepper and the tick box together. Without it the picture, title
  // and prices remain, and a product made to measure also gets the button to its page.
  const isOnOffer = !isMeasured && !isOffSale(product);
  const { options = [], priceRange, compareAtPriceRange } = product;
  // Until a variant is chosen, the lowest prices of the product are shown. The fallback replaces
  // both prices at once, so a chosen variant without a `compareAtPrice` does not borrow the
  // product's.
  const { price, compareAtPrice } = selectedVariant?.node ?? {
    price: priceRange?.minVariantPrice,
    compareAtPrice: compareAtPriceRange?.minVariantPrice,
  };

  const choose = (name: string, value: string) => {
    const chosen = chooseOption(product, item, [name, value]);
    onChange(chosen);
    setOpened(undefined);
    // Asks with `chosen`, because `item` still holds the selection from before this choice.
    const next = findOpenOption(product, chosen);
    // The list just closed gets `sheetDelay` to go away before the next one opens. With size and
    // colour both undecided, choosing a size closes its list and then opens the colours.
    if (next) setTimeout(() => setOpened(next), sheetDelay);
  };
  // While an option is undecided, a tap opens it and leaves the tick as it was. Only when nothing
  // is left to choose does the tap turn `selected` round.
  const tick = () => {
    const open = findOpenOption(product, item);
    if (open) setOpened(open);
    else onChange({ ...item, selected: !selected });
  };

  // Only options with more than one value get a list. With sizes S and M and the single colour
  // Blue, the sizes can be chosen and 'Blue' stands as text under the title. The stepper appears
  // once a variant is known. It goes from 1 to 0 and no lower, and changing the quantity leaves
  // `selected` alone.
  return (
    <View style={styles.row}>
      <AppTouchable accessibilityLabel={title} onPress={() => void openProduct()}>
        {featureImageUrl ? (
          <UrlImage uri={featureImageUrl} resizeMode="cover" style={styles.picture} />
        ) : (
          <View style={styles.picture} />
        )}
      </AppTouchable>
      <View style={styles.choice}>
        <ThemeText fontFamily="medium">{title}</ThemeText>
        <ThemeText size="sm" color="#6A707C">
          {decidedTexts(product).join(' | ')}
        </ThemeText>
        {isMeasured && (
          <Button
            title="SELECT OPTION"
            label={`${translate('SELECT OPTION')}: ${title}`}
            size="sm"
            isOutline
            color="#1E232C"
            onPress={() => void openProduct()}
            buttonStyle={styles.button}
          />
        )}
        {options
          .filter(({ values }) => values.length > 1 && isOnOffer)
          .map(({ name, values }) => (
            <Select
              key={name}
              name={name}
              values={values}
              value={selectedOptions[name]}
              isOpen={opened === name}
              setOpen={(isOpen) => setOpened(isOpen ? name : undefined)}
              onChoose={(value) => choose(name, value)}
            />
          ))}
        {selectedVariant && isOnOffer && (
          <StepperButton
            quantity={quantity}
            increaseQuantity={() => onChange({ ...item, quantity: quantity + 1 })}
            decreaseQuantity={() => onChange({ ...item, quantity: Math.max(0, quantity - 1) })}
            containerStyle={styles.stepper}
          />
        )}
      </View>
      <View style={styles.end}>
        {isOnOffer && (
          <TickBox
            isTicked={selected}
            onPress={tick}
            accessibilityLabel={title}
            activeColor="#1E232C"
            noMargin
          />
        )}
        <BundlePrices price={price} compareAtPrice={compareAtPrice} style={styles.prices} />
      </View>
    </View>
  );
}

/** What there is no choice about. A product without options has one all the same, which says nothing. */
const decidedTexts = ({ options = [] }: ProductRecord): string[] =>
  options.flatMap(({ values }) => (values.length === 1 && values[0] !== 'Default Title' ? values : []));

/**
 * The picture and the end column have fixed widths, and `choice` takes what remains between them,
 * so titles of any length leave the prices aligned from row to row. The picture's grey background
 * also serves as the placeholder for a product without an image.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: 12,
    paddingVertical: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: '#C9CBD2',
  },
  picture: { width: 88, height: 110, borderRadius: 4, backgroundColor: '#E4E4E8' },
  choice: { flex: 1, gap: 8 },
  button: { alignSelf: 'flex-start' },
  stepper: { alignSelf: 'flex-start', width: 96 },
  end: { width: 76, alignItems: 'flex-end', gap: 10 },
  prices: { flexDirection: 'column', alignItems: 'flex-end' },
});
