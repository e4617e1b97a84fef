import type { BlockViewProps } from '@plovista/app/types';
import { useCoreDispatch } from '@plovista/core/state/coreDispatch';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { ScrollView, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { BlockCard } from '../cards/BlockCard';
import { ActionBar } from '../rows/ActionBar';
import { ActionButtons } from './ActionButtons';
import { ProductVariationBlock } from './options/ProductVariationBlock';
import { ProductData } from './ProductData';
import { ProductImage } from './ProductImage';
import { ProductInfo } from './ProductInfo';
import { CounterBlock } from './parts/CounterBlock';
import { ProductReview } from './parts/ProductReview';
import { sampleProduct } from './sampleProduct';

const { variations, categories, images, paymentOptions, productReview, ...sample } = sampleProduct;

const options = {
  colour: { blockTitle: 'Select Color', variationType: 'color', variations: variations.color },
  colourName: { blockTitle: 'Select Color', variations: variations.color },
  size: {
    blockTitle: 'Select Size (If >14 Items)',
    accessButton: 'Size Chart',
    variations: variations.size,
  },
  text: {
    blockTitle: 'Large text variations',
    accessButton: 'More action',
    variationType: 'largeText',
    variations: variations.largeVariations,
  },
};

/** A product's page with all its parts, for a sample product. */
export function ProductDetail({ onAction }: Pick<BlockViewProps, 'onAction'>) {
  const { color, spacing } = usePvThemeState();
  const pageDispatch = useCoreDispatch();
  const option = (name: keyof typeof options) => (
    <ProductVariationBlock
      attributes={{ ...options[name], variationKey: name }}
      pageDispatch={pageDispatch}
    />
  );
  return (
    <SafeAreaView edges={['bottom']} style={{ flex: 1, backgroundColor: color.light }}>
      <ScrollView>
        <ProductImage attributes={{ imageList: images }} onAction={onAction} />
        <ProductData
          attributes={{
            title: sample.title,
            regularPrice: sample.mrp,
            salePrice: sample.sellingPrice,
            salePercentage: '20% OFF',
            vendorName: sample.seller,
            stockPhrase: 'Only 1 Left in Stock',
          }}
          pageDispatch={pageDispatch}
        />
        <BlockCard attributes={{ title: 'About Product' }}>
          <View style={{ paddingHorizontal: spacing.base, paddingBottom: spacing.base }}>
            <PlovistaText category="bodyParagraphRegular">{sample.description}</PlovistaText>
          </View>
        </BlockCard>
        {option('colour')}
        {option('colourName')}
        <CounterBlock attributes={{}} pageDispatch={pageDispatch} />
        <ProductInfo attributes={{ blockTitle: 'Select Payment Method', paymentOptions }} />
        {option('size')}
        {option('text')}
        <ProductInfo attributes={{ blockTitle: 'Check Shipping Cost', pinCheck: true }} onAction={onAction} />
        <BlockCard attributes={{ title: 'Reviews', accessButton: 'Read all reviews' }}>
          <ProductReview attributes={{ productReview }} onAction={onAction} />
        </BlockCard>
        <ProductInfo attributes={{ blockTitle: 'Categories', linkCloud: categories }} />
        <ProductInfo attributes={{ blockTitle: 'Tags', linkCloud: categories }} />
        <ProductInfo attributes={{ blockTitle: 'Pick a date', datePicker: true }} />
        <ActionBar attributes={{ title: 'Go Somewhere' }} />
        <ActionBar attributes={{ title: 'Go Somewhere', leftIcon: 'settings' }} />
      </ScrollView>
      <ActionButtons attributes={{ addCartText: 'Add to Cart', buyNowText: 'Buy Now' }} onAction={onAction} />
    </SafeAreaView>
  );
}
