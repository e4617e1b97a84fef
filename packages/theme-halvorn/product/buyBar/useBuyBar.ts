import { useScrollToBlock } from '@plovista/app/page/listContexts';
import type { OnAction } from '@plovista/app/types';
import { usePageState, usePageStateApi } from '@plovista/core/state/pageState';
import type { UnknownRecord } from '@plovista/core/types';
import { readCartAhead } from '@plovista/shopify/data/cart/change/changeInTurn';
import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { isOffSale } from '@plovista/shopify/hooks/products/purchaseRules';
import { useEffect, useState } from 'react';
import { messageFor } from '../../bag/AddedToBagModal';
import { useAddedNotice } from '../../bag/useAddedNotice';
import { isAdding, isInBag, useAddGarment } from '../../bag/useAddGarment';
import { findGiftFault, giftProperties, readGiftForm } from '../giftCard/giftForm';
import { buyCaption } from './buyCaption';

interface BuyBarOptions {
  product: ProductEdge | undefined;
  onAction?: OnAction;
  isInStock: boolean;
  /** More of what the action reads that adds. */
  params?: UnknownRecord;
  /** The line of the bag that is being changed. */
  changedLine?: string;
  /** Lists offer what the product's own page only announces, and ask for the size once the button is pressed. */
  isInList?: boolean;
}

const isTrue = (value: unknown): boolean => value === true;

/**
 * How a product gets into the bag from its page or its quick view: what the button says, when it can be pressed, and
 * what a press does. A gift card takes along what the shopper has written to the one who gets it.
 */
export function useBuyBar(options: BuyBarOptions) {
  const { product, onAction, params, isInList = false } = options;
  const isInStock = options.isInStock && !isOffSale(product?.node, product);
  const pageState = usePageStateApi();
  const selectedSize = usePageState((state) => state.selectedSize);
  const isSizeLoading = usePageState((state) => isTrue(state.selectSizeLoaded));
  const isBusy = usePageState(isAdding);
  const pageLine = usePageState((state) => state.cartLineItemId);
  const isKeyboardOpen = usePageState((state) => isTrue(state.isKeyboardOpen));
  const { scrollToClientId } = useScrollToBlock();
  const putIntoBag = useAddGarment();
  const notice = useAddedNotice(onAction);
  const [wasChanged, setWasChanged] = useState(false);
  useEffect(() => void readCartAhead(), []);

  const node = product?.node as
    | (ProductEdge['node'] & { seo_hidden?: { value?: unknown } | null })
    | undefined;
  const isGiftCard = node?.productType === 'Gift Card';
  const giftLine = isGiftCard && pageLine ? String(pageLine) : undefined;
  const changedLine = options.changedLine ?? giftLine;
  const isChange = Boolean(changedLine);
  const isComingSoon = !isInList && String(node?.seo_hidden?.value) === '1';
  const lacksSize = !selectedSize && !isGiftCard;
  const needsSize = lacksSize && !isInList;

  /** Notes on the page what the line of a gift card says; tells what is missing. */
  const writeGift = (): string | undefined => {
    const form = readGiftForm(pageState.getState());
    const fault = form.isGiftEnable ? findGiftFault(form) : undefined;
    if (fault) return fault;
    // Without the form nothing may remain of an earlier recipient.
    pageState.getState().setPageStateVar('productAttributes', form.isGiftEnable ? giftProperties(form) : {});
    return undefined;
  };

  const buy = async () => {
    const fault = isGiftCard ? writeGift() : undefined;
    if (fault) {
      await onAction?.({ action: 'SHOW_MESSAGE', params: { title: fault } });
      scrollToClientId('send-as-gift', { viewPosition: 1 });
      return;
    }
    // Another phone may have bought the line, and then the garment is a new one.
    const isUpdate = Boolean(changedLine && isInBag(changedLine));
    const isThere = await putIntoBag({ product, onAction, params, changedLine });
    if (!isThere) return;
    setWasChanged(isUpdate);
    notice.tell(messageFor(product, isUpdate, isGiftCard));
  };

  return {
    isKeyboardOpen,
    isGiftCard,
    isDoneShown: notice.isShown,
    lacksSize,
    title: buyCaption({ isComingSoon, needsSize, isInStock, isChange }),
    loading: isBusy,
    disabled: isComingSoon || isSizeLoading || isBusy || needsSize || !isInStock,
    /** Whether what was done last has changed a line, and added none. */
    wasChanged,
    buy: () => void buy(),
    /** Ends the change of a line too: the next press adds another one. */
    closeDone: () => {
      notice.hide();
      if (giftLine) pageState.getState().setPageStateVar('cartLineItemId', undefined);
    },
  };
}

export type BuyBarState = ReturnType<typeof useBuyBar>;
