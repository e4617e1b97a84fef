import type { BlockViewProps } from '@plovista/app/types';
import { usePageState, usePageStateApi } from '@plovista/core/state/pageState';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import type { UnknownRecord } from '@plovista/core/types';
import { isRecord } from '@plovista/platform/isRecord';
import { changeBag } from '@plovista/shopify/actions/cart/changeBag';
import { messageAction } from '@plovista/shopify/actions/showMessage';
import { asWhole } from '@plovista/shopify/data/cart/change/cartQueue';
import { somethingWentWrong } from '@plovista/shopify/data/format/failureText';
import { useProductDetail } from '@plovista/shopify/hooks/products/useProductDetail';
import omit from 'lodash/omit';
import { useEffect, useEffectEvent, useState } from 'react';
import { GoogleAnalytics } from '../analytics/GoogleAnalytics';
import { messageFor } from '../bag/AddedToBagModal';
import { measuresKey } from '../bag/rules/lineAttributes';
import { useAddedNotice } from '../bag/useAddedNotice';
import { isDone, useAddGarment, whileAdding } from '../bag/useAddGarment';
import { getProductWebUrl } from '../retailer/getProductWebUrl';
import { usePluginSettings } from '../retailer/usePluginSettings';
import { fetchSizora } from '../sizes/profiles/fetchSizora';
import { isSizoraSaved } from '../sizes/profiles/isSizoraSaved';
import { loadProfile } from '../sizes/profiles/loadProfile';
import { getBookingUrl } from './bookingUrl';
import { type CustomiserEvent, readCustomiserMessage } from './customiserMessage';
import { type DesignedProduct, isCustomisable, seedAttributes } from './designAttributes';
import { getProductProperties } from './properties';

declare module '@plovista/core/state/pageState' {
  interface PageState {
    /** What is known of the garment’s design. It goes into the bag with the garment. */
    productAttributes?: UnknownRecord;
    /** Whether the shopper, though he was measured, wants this garment in one of the usual sizes. */
    wantsStandardSize?: boolean;
  }
}

interface CustomisationProps extends BlockViewProps {
  /** What the customiser page shows; the shopper's size when absent. */
  bookingUrlView?: string;
  selectedSize?: string;
  fitsProfile?: unknown;
}

/**
 * The customiser page of a product: its address, its sheet, and what comes of its messages. `stateKey` names the sheet,
 * "sizora" for sizes and "hvnSizeEditModal" for the design; the page's state holds under it whether the sheet is open.
 */
export function useCustomisation(props: CustomisationProps, stateKey: string) {
  const { bookingUrlView, selectedSize, fitsProfile, currentAction, onAction } = props;
  const pageState = usePageStateApi();
  const setPageVar = usePageState((state) => state.setPageStateVar);
  const sizeUpdatedOn = usePageState((state) => state.sizeUpdatedOn);
  const sizeUpdatedBy = usePageState((state) => state.sizeUpdatedBy);
  const { pdp_webview_theme_id: theme_id } = usePluginSettings();
  const { product } = useProductDetail({});
  const putIntoBag = useAddGarment();
  const [visible, setVisible] = useState(false);
  const notice = useAddedNotice(onAction);
  const [isCartUpdated, setCartUpdated] = useState(false);
  const [sizeSaved, setSizeSaved] = useState<boolean | null>(null);
  const [, runAlone] = useSingleRun();
  /** The product that was finished on the page, but is not in the bag. */
  const [unbought, setUnbought] = useState<string>();

  const node = product?.node as DesignedProduct | undefined;
  const productId = node?.id;
  const { checkoutId, lineItemId } = currentAction?.params ?? {};
  const show = (isVisible: boolean) => {
    setVisible(isVisible);
    setPageVar(stateKey, isVisible);
  };

  // Each garment starts with what the catalogue says of its design. What was chosen for another one ends with that.
  const seed = useEffectEvent((isNext: boolean) => {
    const seeds = seedAttributes(node, currentAction);
    const { productAttributes } = pageState.getState();
    if (!seeds && !isNext) return;
    setPageVar('productAttributes', {
      ...(!isNext && isRecord(productAttributes) && productAttributes),
      ...seeds,
    });
  });
  const [seeded, setSeeded] = useState<string>();
  const design = node?.global_meta_custom_attributes?.value;
  // biome-ignore lint/correctness/useExhaustiveDependencies: another design is seeded again
  useEffect(() => {
    seed(seeded !== undefined && seeded !== productId);
    setSeeded(productId);
  }, [productId, design]);

  const open = () => {
    show(true);
    if (stateKey === 'sizora') return;
    void GoogleAnalytics('customize_cta_click', { cta_text: 'Customize', product_name: node?.title });
    void GoogleAnalytics('screen_view', {
      screen_name: 'Customise Screen',
      screen_class: 'customise screen',
    });
  };
  const close = () => show(false);

  /** The page's own words come before what was seeded. */
  const keepDesign = (properties: UnknownRecord) =>
    pageState.getState().setState((draft) => {
      draft.sizeModalOpen = false;
      draft.productAttributes = {
        ...(isRecord(draft.productAttributes) && draft.productAttributes),
        ...properties,
      };
    });

  const addGarment = async (params: UnknownRecord) => {
    if (!(await putIntoBag({ product, onAction, params }))) return;
    setUnbought(undefined);
    setPageVar('productAttributes', seedAttributes(node, currentAction) ?? {});
    setCartUpdated(false);
    notice.tell(messageFor(product, false, false));
  };

  const changeGarment = async (params: UnknownRecord) => {
    const change = { action: 'HVN_CUSTOM_UPDATE_CART', params: { ...params, lineItemId, checkoutId } };
    const result = await changeBag(change, { onAction, failure: somethingWentWrong });
    if (!isDone(result)) return;
    setUnbought(undefined);
    setCartUpdated(true);
    notice.tell(messageFor(product, true, false));
  };

  const finish = async (data: unknown) => {
    const properties = getProductProperties(data);
    keepDesign(properties);
    if (properties[measuresKey]) setPageVar('wantsStandardSize', false);
    // On the page for sizes the shopper has just been measured, which decides whether the garment is a custom one.
    const measured = stateKey === 'sizora' && product ? await loadProfile(product.node) : undefined;
    if (measured) setPageVar('fitsProfile', measured);
    const isChange = Boolean(lineItemId && checkoutId);
    // The size may have gone meanwhile, as with a customer whose login has run out. The page for the design asks for none.
    if (stateKey !== 'sizora' && !isChange && !(selectedSize || pageState.getState().selectedSize)) {
      await onAction?.(messageAction('Please Select Size First'));
      return;
    }
    const params = {
      fromWeb: true,
      product,
      pageState: pageState.getState(),
      onAction,
      selectedSize,
      fitsProfile: measured ?? fitsProfile,
    };
    await (isChange ? changeGarment(params) : addGarment(params));
  };

  /** The measures stay saved, and sizes are offered all the same. */
  const takeStandardSize = () =>
    pageState.getState().setState((draft) => {
      draft.wantsStandardSize = true;
      draft.productAttributes = omit(draft.productAttributes, measuresKey);
    });

  const leave = async () => {
    close();
    await fetchSizora();
    const decision = await isSizoraSaved(product?.node, pageState.getState().setState);
    setSizeSaved(decision?.fitSaved ?? null);
  };

  const onMessage = (event: CustomiserEvent) => {
    const message = readCustomiserMessage(event);
    if (message?.action === 'ADD_TO_CART') {
      close();
      setUnbought(productId);
      // A checkout waits for the garment, whose measures may have to be asked for first.
      void runAlone(() => asWhole(whileAdding(pageState, () => finish(message.params.data))));
    }
    if (message?.action === 'SWITCH_TO_STANDARD') takeStandardSize();
    if (message?.action === 'CLOSE_MODAL' || message?.action === 'SWITCH_TO_STANDARD') void leave();
  };

  return {
    bookingUrl: getBookingUrl({
      onlineStoreUrl: node?.onlineStoreUrl,
      fallbackUrl: getProductWebUrl(node?.handle ?? ''),
      theme_id,
      bookingUrlView,
      checkoutId,
      lineItemId,
      productType: node?.productType,
    }),
    visible,
    /** Whether the page holds what the shopper has finished there, and could not put into the bag. */
    isUnbought: unbought !== undefined && unbought === productId,
    open,
    close,
    onMessage,
    successCartModal: notice.isShown,
    closeSuccessCartModal: notice.hide,
    isCartUpdated,
    sizeSaved,
    setSizeSaved,
    sizeUpdatedOn,
    sizeUpdatedBy,
    shouldShowCustomiseWidget: isCustomisable(node),
    productId: props.attributes.productId,
    variantId: props.attributes.variantId,
    checkoutId,
    lineItemId,
    type: stateKey,
  };
}

export type CustomiserState = ReturnType<typeof useCustomisation>;
