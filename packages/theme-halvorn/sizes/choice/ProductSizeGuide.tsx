import type { BlockViewProps } from '@plovista/app/types';
import { usePageStateApi } from '@plovista/core/state/pageState';
import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { variantsOf } from '@plovista/shopify/hooks/options/choice';
import { useProductOptions } from '@plovista/shopify/hooks/options/useProductOptions';
import { useProductDetail } from '@plovista/shopify/hooks/products/useProductDetail';
import { AppModal } from '@plovista/ui/modal/AppModal';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { readLineAttributes, readLineOptions } from '../../bag/rules/editedLine';
import { designView } from '../../customiser/bookingUrl';
import { CustomiserSheet } from '../../customiser/CustomiserSheet';
import { useCustomisation } from '../../customiser/useCustomisation';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { type Garment, isReadyMade, isReadyToWear } from '../garment';
import { useProductSizes } from '../grid/productSizes';
import { SizeGrid } from '../grid/SizeGrid';
import { SizeGuide } from '../guide/SizeGuide';
import { AddedGarment } from './AddedGarment';
import { DesignPanel, hasDesign } from './DesignPanel';
import { HeaderRow } from './HeaderRow';
import { SavedSizeNotice } from './SavedSizeNotice';
import { type EditedLine, useSizeChoice } from './useSizeChoice';

interface CartLine {
  merchandise?: { selectedOptions?: EditedLine['selectedOptions'] };
  attributes?: EditedLine['attributes'];
}

interface SizeAttributes {
  /** The line of the bag that the page was opened to change. */
  cartProduct?: CartLine;
  title?: string;
  salePrice?: string;
  featureImage?: string;
}

interface Props extends BlockViewProps<SizeAttributes> {
  /** Called when the message that the garment is in the bag is closed. */
  onDone?: () => void;
}

/** The size of a garment: the one that is known already, those to choose from, and the ways to one's own measures. */
export function ProductSizeGuide(props: Props) {
  const { product, currentVariantInStock } = useProductDetail({});
  if (!product?.node || product.node.productType === 'Gift Card') return null;
  return <SizeChoice {...props} product={product} isInStock={currentVariantInStock !== false} />;
}

function readLine(line: Props['attributes']['cartProduct']): EditedLine | undefined {
  const selectedOptions = readLineOptions(line?.merchandise?.selectedOptions);
  const attributes = readLineAttributes(line?.attributes);
  return selectedOptions.length > 0 ? { selectedOptions, attributes } : undefined;
}

interface SizeChoiceProps extends Props {
  product: ProductEdge;
  isInStock: boolean;
}

function SizeChoice({ product, isInStock, ...props }: SizeChoiceProps) {
  const { attributes, pageDispatch, onAction } = props;
  const garment: Garment = product.node;
  const { productType } = garment;
  const fit = garment.custom_fit?.value ?? undefined;
  const isReady = isReadyToWear(garment);

  const pageState = usePageStateApi();
  const { selectedOptions, setOption } = useProductOptions({ blockData: product, pageDispatch });
  const { staticSizes } = useProductSizes(productType, fit);
  const sizeSheet = useCustomisation(props, 'sizora');
  const bookingUrlView = designView(productType);
  const designSheet = useCustomisation({ ...props, bookingUrlView }, 'hvnSizeEditModal');
  const [isGuideOpen, setGuideOpen] = useState(false);
  const variants = variantsOf(garment);
  const { variant, selectedSize, madeToMeasure, pick } = useSizeChoice({
    garment,
    variants,
    staticSizes,
    line: readLine(attributes.cartProduct),
    chosen: selectedOptions,
    setOption,
    isBeingMeasured: sizeSheet.visible,
    setSizeSaved: sizeSheet.setSizeSaved,
  });

  // Nothing of this page stays over the next one.
  const isFocused = useIsFocused();
  const leave = useEffectEvent(() => {
    setGuideOpen(false);
    if (sizeSheet.visible) sizeSheet.close();
    if (designSheet.visible) designSheet.close();
  });
  useEffect(() => {
    if (!isFocused) leave();
  }, [isFocused]);

  const closeGuide = () => setGuideOpen(false);
  const added = { product, attributes, onAction, onDone: props.onDone };
  return (
    <View style={styles.block}>
      {madeToMeasure ? (
        <HeaderRow
          title={productType === 'Shirt' ? 'Shirt sizing' : 'Sizing'}
          link="EDIT CUSTOM SIZE"
          onPress={sizeSheet.open}
        />
      ) : (
        <HeaderRow title="Select Size" link="SIZE GUIDE" onPress={() => setGuideOpen(true)} />
      )}
      {madeToMeasure ? (
        <SavedSizeNotice profile={madeToMeasure} />
      ) : (
        <SizeGrid
          key={garment.id}
          product={{ node: garment }}
          variants={variants}
          staticSizes={staticSizes}
          variant={variant}
          chosen={selectedOptions}
          sizeSelected={selectedSize}
          setSizeSelected={pick}
          setPageState={pageState.getState().setState}
          setSizeSaved={sizeSheet.setSizeSaved}
          showReadyMadeTag={isReady}
          isReadyMade={isReadyMade(garment)}
          open={sizeSheet.open}
        />
      )}
      {hasDesign(garment) && (
        <DesignPanel
          garment={garment}
          sheet={designSheet}
          selectedSize={selectedSize}
          isInStock={isInStock}
          onAction={onAction}
        />
      )}
      {sizeSheet.visible && (
        <CustomiserSheet
          visible
          close={sizeSheet.close}
          uri={sizeSheet.bookingUrl}
          onMessage={sizeSheet.onMessage}
          loadingConfig={{ type: 'sizora', productType }}
        />
      )}
      <AddedGarment sheet={designSheet} {...added} />
      <AddedGarment sheet={sizeSheet} {...added} />
      <AppModal isVisible={isGuideOpen} onClose={closeGuide} placement="full" label="Size Guide">
        <SizeGuide attributes={{ fit }} productType={productType} onClose={closeGuide} />
      </AppModal>
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    gap: HvnStyleTokens.spacing.base,
    padding: HvnStyleTokens.spacing.md,
  },
});
