import { useScrollToBlock } from '@plovista/app/page/listContexts';
import type { BlockViewProps } from '@plovista/app/types';
import { readProduct } from '@plovista/shopify/data/catalogue/productRecord';
import { useProductDetail } from '@plovista/shopify/hooks/products/useProductDetail';
import { useEffect, useEffectEvent, useState } from 'react';
import { readLineOptions } from '../../bag/rules/editedLine';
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
export function RtwSelectSize({ attributes, onAction }: BlockViewProps<RtwAttributes>) {
  const { cartProduct } = attributes;
  const { scrollToClientId } = useScrollToBlock();
  const page = useProductDetail({});
  // A page holds an empty record until its product is there.
  const product = readProduct(page.product);

  const [isChanging, setChanging] = useState(
    () => readLineOptions(cartProduct?.merchandise?.selectedOptions).length > 0,
  );
  const bar = useBuyBar({
    product,
    onAction,
    isInStock: Boolean(page.currentVariantInStock),
    changedLine: isChanging ? cartProduct?.id : undefined,
  });

  const showSizes = useEffectEvent(() => scrollToClientId('product-size-guide', { viewPosition: 0.15 }));
  useEffect(() => {
    if (!isChanging) return;
    const timer = setTimeout(() => showSizes(), settleTime);
    return () => clearTimeout(timer);
  }, [isChanging]);

  if (bar.isKeyboardOpen) return null;
  return (
    <BuyBar
      bar={bar}
      product={product}
      texts={attributes}
      onAction={onAction}
      onDone={() => setChanging(false)}
    />
  );
}
