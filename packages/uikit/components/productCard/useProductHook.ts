import { useTranslate } from '@plovista/app/theme/translations';
import { useBusy } from '@plovista/core/state/useBusy';
import { bagMessage } from '@plovista/shopify/actions/cart/changeBag';
import { messageAction } from '@plovista/shopify/actions/showMessage';
import { useRowQuantity } from '../lists/useRowQuantity';
import { useSaved } from '../lists/useSaved';
import type { ProductItemProps } from './itemProps';

type ProductHookProps = Pick<ProductItemProps, 'attributes' | 'blockData' | 'onAction'> &
  Partial<Pick<ProductItemProps, 'pageDispatch'>>;

/** What a shopper can do with a product whose card knows only its attributes. */
export function useProductHook({ attributes, blockData, onAction, pageDispatch }: ProductHookProps) {
  const { id = '', savedItemIds, cartCountMaps, cartQuantity = 0, productType, plovistaAction } = attributes;
  const translate = useTranslate();
  const quatity = cartCountMaps?.[id] ?? cartQuantity;
  const saved = savedItemIds?.[id] === true;
  const heart = useSaved({ saved, params: { item: blockData, id }, onAction });
  const [quantityLoading, whileCounting] = useBusy();
  const row = useRowQuantity({
    product: blockData,
    inBag: quatity,
    onAction,
    pageDispatch,
    params: { fromList: true },
    confirm: bagMessage,
  });

  const onAddtoCart = async ({ quantity }: { quantity: number }): Promise<void> => {
    if (productType !== 'variable') return row.change(quantity);
    await onAction?.(messageAction(translate('Please select a product variant')));
    if (plovistaAction) await onAction?.(plovistaAction);
  };

  return {
    quatity,
    currentQuantity: row.quantity,
    setCurrentQuantity: row.setQuantity,
    addingTocartLoading: row.isBusy,
    quantityLoading,
    onAddtoCart,
    onQuantityChange: (quantity: number) => whileCounting(() => onAddtoCart({ quantity })),
    saved,
    addwish: heart.isSaved,
    setAddwish: heart.setSaved,
    onSaved: heart.save,
  };
}
