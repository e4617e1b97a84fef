import { useScrollToBlock } from '@plovista/app/page/listContexts';
import type { BlockViewProps } from '@plovista/app/types';
import { usePageStateApi } from '@plovista/core/state/pageState';
import { readProduct } from '@plovista/shopify/data/catalogue/productRecord';
import { useProductOptions } from '@plovista/shopify/hooks/options/useProductOptions';
import { useProductDetail } from '@plovista/shopify/hooks/products/useProductDetail';
import { useEffect, useEffectEvent, useState } from 'react';
import { readLineOptions } from '../../bag/rules/editedLine';
import { labelOfSaved, sizeOf, variantOfSize } from '../../sizes/grid/productSizes';
import { fetchSizoraRecommendedSize } from '../../sizes/profiles/isSizoraSaved';
import { BuyBar } from './BuyBar';
import type { BagTexts } from './bagTexts';
import { useBuyBar } from './useBuyBar';

interface RtwAttributes extends BagTexts {
  /** The line of the bag that is being changed. */
  cartProduct?: {
    id?: string;
    merchandise?: { selectedOptions?: { name: string; value: string }[] };
  };
}

/** The page is still coming to rest when the bar first shows. */
const settleTime = 500;

/** The way into the bag for garments that are ready to wear. */
export function RtwSelectSize(props: BlockViewProps<RtwAttributes>) {
  const { attributes, onAction, blockData, pageDispatch } = props;
  const { cartProduct } = attributes;
  const pageState = usePageStateApi();
  const { scrollToClientId } = useScrollToBlock();
  const page = useProductDetail({ onAction, showAddedToCartMessage: false });
  const { addToCart, currentVariantInStock } = page;
  // A page holds an empty record until its product is there.
  const product = readProduct(page.product);
  const { setOption, selectedOptions } = useProductOptions({ blockData, pageDispatch });

  const lineOptions = readLineOptions(cartProduct?.merchandise?.selectedOptions);
  const [isChanging, setChanging] = useState(lineOptions.length > 0);
  const bar = useBuyBar({
    product,
    onAction,
    addToCart,
    isInStock: Boolean(currentVariantInStock),
    changedLine: isChanging ? cartProduct?.id : undefined,
    dropsSoldOut: false,
  });

  const variants = product?.node.variants?.edges ?? [];
  const chooseSaved = () => {
    const saved = fetchSizoraRecommendedSize(product?.node.productType ?? '', 'READY_TO_WEAR');
    const size = saved && labelOfSaved(saved.size, variants, null);
    if (size) setOption('Size', size);
  };
  const chooseOfLine = () => {
    const size = sizeOf({ node: { selectedOptions: lineOptions } });
    const ownOptions = Object.fromEntries(lineOptions.map(({ name, value }) => [name, value]));
    if (size) setOption('Size', size);
    pageState
      .getState()
      .setPageStateVar('variant', variantOfSize(variants, { ...selectedOptions, ...ownOptions }));
    scrollToClientId('product-size-guide', { viewPosition: 0.15 });
  };
  const begin = useEffectEvent(() => {
    chooseSaved();
    return isChanging ? setTimeout(chooseOfLine, settleTime) : undefined;
  });
  useEffect(() => {
    const timer = begin();
    return () => clearTimeout(timer);
  }, []);

  if (bar.isKeyboardOpen) return null;
  return (
    <BuyBar
      bar={bar}
      product={product}
      texts={attributes}
      onAction={onAction}
      onDone={() => setChanging(false)}
      isGiftCard={bar.isGiftCard}
    />
  );
}
