import { useFresh } from '@plovista/core/hooks/drawing';
import type { Price, VariantRecord } from '@plovista/shopify/data/catalogue/productRecord';
import { currencyHelper, roundToWhole, toNumber } from '@plovista/shopify/data/format/money';
import { ProductOptions } from '@plovista/shopify/views/product/ProductOptions';
import { TickBox } from '@plovista/ui/selection/TickBox';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { StyleSheet, View } from 'react-native';
import { BundlePicture } from './BundlePicture';
import { type BundleItem, type ItemChoice, transformProductOptions } from './bundleItems';
import { useBundleSettings } from './settings';

const wholePrice = (price: Price | null | undefined): string => {
  const amount = toNumber(price?.amount);
  return amount ? currencyHelper(roundToWhole(amount), price?.currencyCode) : '';
};

function pricesOf({ price, compareAtPrice }: Partial<VariantRecord> = {}) {
  const isReduced = toNumber(compareAtPrice?.amount) !== toNumber(price?.amount);
  return { now: wholePrice(price), before: price && isReduced ? wholePrice(compareAtPrice) : '' };
}

interface BundleProductProps {
  item: BundleItem;
  pictureSize: { width: number; height: number };
  onChoose: (productId: string, choice: ItemChoice) => void;
  onOpen: (productId: string) => void;
}

/** One product of the bundle, with a tick and its options. */
export function BundleProduct({ item, pictureSize, onChoose, onOpen }: BundleProductProps) {
  const { product, variant, shortage, selection, isTicked } = item;
  const { id, title = '' } = product.node;
  const settings = useBundleSettings();
  const prices = useFresh(() => pricesOf(variant));
  const options = transformProductOptions(product)?.filter(({ label }) => label !== 'Title') ?? [];
  const look = {
    name: settings.variantTitleTextStyle,
    value: settings.variantTextContainerStyle,
    valueText: settings.variantTextStyle,
    selected: settings.selectedVariantContainerStyle,
    selectedText: settings.selectedVariantTextStyle,
    unavailable: settings.unavailableVariantContainerStyle,
    unavailableText: settings.unavailableVariantTextStyle,
  };

  return (
    <View style={[styles.product, shortage ? styles.short : null, settings.modalProductContainerStyle]}>
      <View style={styles.head}>
        <BundlePicture
          product={product.node}
          variant={variant}
          size={pictureSize}
          style={settings.modalProductImageStyle}
          onPress={() => onOpen(id)}
        />
        <View style={styles.texts}>
          <View style={styles.line}>
            <ThemeText
              fontFamily="bold"
              numberOfLines={2}
              style={[styles.title, settings.productTitleTextStyle]}
            >
              {title}
            </ThemeText>
            <TickBox
              isTicked={isTicked}
              onPress={() => onChoose(id, { selection, isTicked: !isTicked })}
              accessibilityLabel={title}
              disable={Boolean(shortage)}
              activeColor={settings.selectIconColor ?? 'black'}
              boxStyle={styles.tick}
              noMargin
            />
          </View>
          <View style={styles.prices}>
            <ThemeText style={settings.salePriceTextStyle}>{prices.now}</ThemeText>
            <ThemeText color="#6A707C" style={[styles.before, settings.regularPriceTextStyle]}>
              {prices.before}
            </ThemeText>
          </View>
          {shortage && (
            <ThemeText size="sm" color="#C92A2A">
              {shortage}
            </ThemeText>
          )}
        </View>
      </View>
      {options.map(({ label, values }) => (
        <ProductOptions
          key={label}
          name={label}
          options={values
            .filter((value) => value.label !== 'Default Title')
            .map((value) => ({ key: value.id, value: value.label }))}
          selectedOption={selection[label]}
          isOptionAvailable={(name) =>
            !shortage && values.some((value) => value.label === name && value.isAvailable)
          }
          setOption={({ value }) => onChoose(id, { selection: { ...selection, [label]: value }, isTicked })}
          look={look}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  product: { paddingVertical: 12 },
  short: { opacity: 0.6 },
  head: { flexDirection: 'row', gap: 12, paddingHorizontal: 16 },
  texts: { flex: 1, gap: 8 },
  line: { flexDirection: 'row', gap: 8 },
  title: { flex: 1 },
  tick: { width: 24, height: 24 },
  prices: { flexDirection: 'row', gap: 8 },
  before: { textDecorationLine: 'line-through' },
});
