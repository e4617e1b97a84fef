import type { OnAction } from '@plovista/app/types';
import { readRecord, readText } from '@plovista/core/hooks/sent';
import { markLike } from '@plovista/core/template/outside';
import type {
  ActionDeps,
  ActionHandler,
  ActionTable,
  GivenParams,
  UnknownRecord,
} from '@plovista/core/types';
import { isRecord } from '@plovista/platform/isRecord';
import type { BagAnswer } from '@plovista/shopify/actions/cart/outcome';
import { readQuantity } from '@plovista/shopify/actions/cart/readParams';
import type { OrEdge, TrackedProduct } from '@plovista/shopify/data/analytics/productParams';
import { getCart } from '@plovista/shopify/data/cart/storedCart';
import { readProductRecord } from '@plovista/shopify/data/catalogue/productRecord';
import { isReadyToWear } from '../../sizes/garment';
import { findVariantInSize } from '../rules/findVariantInSize';
import { logOutWithBag } from '../sync/logOutWithBag';
import { buildLineAttributes } from './buildLineAttributes';

type Garment = GivenParams<'HVN_CUSTOM_ADD_TO_CART'>;

interface GarmentParams {
  product?: OrEdge<TrackedProduct>;
  onAction?: OnAction;
  /** The garment comes from the retailer's page on which one designs, which has asked for the size. */
  fromWeb?: boolean;
  /** What the page's state is told when a size has to be saved first. */
  stateKey?: string;
  selectedSize?: string;
  fitsProfile?: unknown;
  /** One, when absent. */
  quantity?: number;
  pageId?: string;
  /** The line to change. */
  lineItemId?: string;
}

/** The garment that the shopper has chosen on a page. What the action says goes before what the page holds. */
function readGarment({ product, selectedSize, fitsProfile }: Garment, pageState: UnknownRecord) {
  const garment = readProductRecord(product);
  const { productAttributes, variant } = pageState;
  const size = selectedSize || pageState.selectedSize;
  const profile = fitsProfile ?? pageState.fitsProfile;
  return {
    variant: isRecord(variant) ? variant : undefined,
    size: size ? String(size) : undefined,
    isCustom: isRecord(profile) && profile.type === 'CUSTOM',
    productType: garment?.productType ?? '',
    isReadyToWear: isReadyToWear(garment),
    productAttributes: isRecord(productAttributes) ? productAttributes : undefined,
  };
}
type ChosenGarment = ReturnType<typeof readGarment>;

const attributesOf = ({ productAttributes, size, isCustom, productType, isReadyToWear }: ChosenGarment) =>
  buildLineAttributes(productAttributes, size, isCustom, productType, isReadyToWear);

function askForSize({ stateKey }: Garment, { coreDispatch }: ActionDeps): undefined {
  coreDispatch?.({ type: 'SET_PAGE_VAR', name: readText(stateKey) ?? 'sizora', value: true });
}

/** A button runs the actions that follow in the place of the dispatcher. */
const dispatcherOf = ({ onAction }: Garment, { handleAction }: ActionDeps): OnAction =>
  typeof onAction === 'function' ? onAction : handleAction;

const addGarment: ActionHandler<'HVN_CUSTOM_ADD_TO_CART'> = ({ params = {} }, deps) => {
  const { fromWeb, quantity, pageId } = params;
  const onAction = dispatcherOf(params, deps);
  const { pageState = {} } = deps;
  const garment = readGarment(params, pageState);
  // What is ready to wear is saved for nobody: it comes in the size that was chosen on the page.
  const isSettled =
    fromWeb ||
    pageState.isSizeSaved ||
    garment.productType === 'Gift Card' ||
    (garment.isReadyToWear && garment.size);
  if (!isSettled) return askForSize(params, deps);
  return onAction({
    action: 'ADD_TO_CART_V2',
    params: {
      customAttributes: attributesOf(garment),
      variant: garment.variant,
      product: readRecord(params.product),
      quantity: readQuantity(quantity),
      pageState,
      updateCartPageStateRequired: pageId === 'cartPageCheckout',
    },
  });
};

const changeGarment: ActionHandler<'HVN_CUSTOM_UPDATE_CART'> = ({ params = {} }, deps) => {
  const lineItemId = readText(params.lineItemId);
  const onAction = dispatcherOf(params, deps);
  const { pageState = {} } = deps;
  const garment = readGarment({ product: params.product }, pageState);
  if (!(params.fromWeb || pageState.isSizeSaved || garment.productType === 'Gift Card')) {
    return askForSize(params, deps);
  }
  const line = getCart()?.lines.nodes.find(({ id }) => id === lineItemId);
  const inSize = line && garment.size ? findVariantInSize(line.merchandise, garment.size) : undefined;
  return onAction({
    action: 'UPDATE_CART_V2',
    params: {
      customAttributes: attributesOf(garment),
      // Only a variant with an id of its own takes the place of the line's.
      variant: { ...garment.variant, ...(inSize?.availableForSale && { id: inSize.id }) },
      product: readRecord(params.product),
      pageState,
      lineItemId,
      keepsQuantity: true,
    },
  });
};

const openDrops: ActionHandler<'OPEN_DAILY_DROPS'> = (action, { handleAction }) =>
  handleAction(
    markLike(action, {
      action: 'OPEN_INAPP_PAGE',
      pageId: 'DailyDrops',
      params: { collectionId: action.params?.value },
    }),
  );

declare module '@plovista/core/hooks/points' {
  interface Actions {
    HVN_CUSTOM_ADD_TO_CART: { params: GarmentParams };
    HVN_CUSTOM_UPDATE_CART: { params: GarmentParams };
    /** `value` is the id of a collection. */
    OPEN_DAILY_DROPS: { params?: { value?: string } };
  }
  interface ActionResults {
    /** Nothing, when a size has to be saved first. */
    HVN_CUSTOM_ADD_TO_CART: BagAnswer;
    HVN_CUSTOM_UPDATE_CART: BagAnswer;
  }
}

/**
 * The retailer's own ways into the bag, which see to a garment's size and fit, the way to the daily drops, and the logout,
 * which sees to the bag.
 */
export const bagActions: ActionTable = {
  HVN_CUSTOM_ADD_TO_CART: addGarment,
  HVN_CUSTOM_UPDATE_CART: changeGarment,
  LOGOUT: logOutWithBag,
  OPEN_DAILY_DROPS: openDrops,
};
