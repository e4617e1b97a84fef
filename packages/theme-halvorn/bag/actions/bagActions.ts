import type { OnAction } from '@plovista/app/types';
import { readRecord, readText } from '@plovista/core/hooks/sent';
import type { PageState } from '@plovista/core/state/pageState';
import { markLike } from '@plovista/core/template/outside';
import type {
  ActionDeps,
  ActionHandler,
  ActionTable,
  GivenParams,
  UnknownRecord,
} from '@plovista/core/types';
import { isRecord } from '@plovista/platform/isRecord';
import type { EditAttributes } from '@plovista/shopify/actions/cart/cartChangeRequest';
import { isRefused } from '@plovista/shopify/actions/cart/changeBag';
import type { BagAnswer } from '@plovista/shopify/actions/cart/outcome';
import type { OrEdge, TrackedProduct } from '@plovista/shopify/data/analytics/productParams';
import { copyLine } from '@plovista/shopify/data/cart/change/changeRecord';
import { getCart } from '@plovista/shopify/data/cart/stored/storedCart';
import { readProductRecord } from '@plovista/shopify/data/catalogue/productRecord';
import type { ShopifyCartLine } from '@plovista/shopify/data/client/documents/types';
import { somethingWentWrong } from '@plovista/shopify/data/format/failureText';
import type { AttributeInput } from '@shopify/hydrogen-react/storefront-api-types';
import { isReadyToWear } from '../../sizes/garment';
import { findVariantInSize } from '../rules/findVariantInSize';
import { measuresKey, renewAttributes } from '../rules/lineAttributes';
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
  pageId?: string;
  /** The line to change. */
  lineItemId?: string;
}

/** The garment that the shopper has chosen on a page. What the action says goes before what the page holds. */
function readGarment({ product, selectedSize, fitsProfile }: Garment, pageState: UnknownRecord) {
  const garment = readProductRecord(product);
  const variant = pageState.variant as PageState['variant'];
  const size = selectedSize || pageState.selectedSize;
  const profile = fitsProfile ?? pageState.fitsProfile;
  const productAttributes = isRecord(pageState.productAttributes) ? pageState.productAttributes : undefined;
  return {
    variant: readRecord(variant),
    size: size ? String(size) : undefined,
    // Who has just been measured may have a profile that could not be read yet.
    isCustom: Boolean(productAttributes?.[measuresKey]) || (isRecord(profile) && profile.type === 'CUSTOM'),
    productType: garment?.productType ?? '',
    isGiftCard: garment?.productType === 'Gift Card',
    isReadyToWear: isReadyToWear(garment),
    productAttributes,
  };
}
type ChosenGarment = ReturnType<typeof readGarment>;

const attributesOf = ({ productAttributes, size, isCustom, productType, isReadyToWear }: ChosenGarment) =>
  buildLineAttributes(productAttributes, size, isCustom, productType, isReadyToWear);

/**
 * Whether a garment can go into the bag: its size has been chosen and saved. That the retailer has a size of the shopper's
 * is not enough, since it may be for garments that are made in another way, or for one's own measures.
 */
const isSettled = ({ fromWeb }: Garment, garment: ChosenGarment, isSaved: boolean): boolean =>
  fromWeb === true ||
  garment.isGiftCard ||
  (isSaved && Boolean(garment.size || (garment.isCustom && !garment.isReadyToWear)));

function askForSize({ stateKey }: Garment, { coreDispatch }: ActionDeps): undefined {
  coreDispatch?.({ type: 'SET_PAGE_VAR', name: readText(stateKey) ?? 'sizora', value: true });
}

/** A button runs the actions that follow in the place of the dispatcher. */
const dispatcherOf = ({ onAction }: Garment, { handleAction }: ActionDeps): OnAction =>
  typeof onAction === 'function' ? onAction : handleAction;

const addGarment: ActionHandler<'HVN_CUSTOM_ADD_TO_CART'> = ({ params = {} }, deps) => {
  const { pageId } = params;
  const onAction = dispatcherOf(params, deps);
  const { pageState = {} } = deps;
  const garment = readGarment(params, pageState);
  // What is ready to wear is saved for nobody: it comes in the size that was chosen on the page.
  const isSaved = pageState.isSizeSaved === true || garment.isReadyToWear;
  if (!isSettled(params, garment, isSaved)) return askForSize(params, deps);
  return onAction({
    action: 'ADD_TO_CART_V2',
    params: {
      customAttributes: attributesOf(garment),
      variant: garment.variant,
      product: readRecord(params.product),
      pageState,
      updateCartPageStateRequired: pageId === 'cartPageCheckout',
    },
  });
};

/** The variant that a changed line moves to; nothing when it keeps its own. */
function findNextVariant(
  line: ShopifyCartLine | undefined,
  { fromWeb }: Garment,
  { variant, size, isGiftCard, isReadyToWear }: ChosenGarment,
): string | undefined {
  // The page offers what such a thing is sold in. What is sewn keeps its colour.
  if (!fromWeb && (isGiftCard || isReadyToWear)) return variant?.node?.id;
  const inSize = line && size ? findVariantInSize(line.merchandise, size) : undefined;
  return inSize?.availableForSale ? inSize.id : undefined;
}

/** Gives a line back what it was. */
async function putBack(former: ShopifyCartLine, onAction: OnAction): Promise<void> {
  // With a quantity of 0, one that has sold out would leave the bag.
  const line = { ...copyLine(former), quantity: former.quantity || 1 };
  const isThere = getCart()?.lines.nodes.some(({ id }) => id === former.id);
  const params = isThere ? { lineItemsToUpdate: [{ ...line, id: former.id }] } : { lineItemsToAdd: [line] };
  await onAction({ action: 'MANAGE_CART', params: { ...params, updateCartPageStateRequired: true } });
}

/** What becomes of a line's attributes. Nothing of an earlier recipient stays on a gift card. */
const editWith =
  (changed: AttributeInput[], { isGiftCard }: ChosenGarment): EditAttributes =>
  (own) =>
    isGiftCard
      ? [...own.filter(({ key }) => key === '_plovista'), ...changed]
      : renewAttributes(
          own,
          changed.filter(({ value }) => value !== ''),
        );

const changeGarment: ActionHandler<'HVN_CUSTOM_UPDATE_CART'> = async ({ params = {} }, deps) => {
  const lineItemId = readText(params.lineItemId);
  const onAction = dispatcherOf(params, deps);
  const { pageState = {} } = deps;
  const garment = readGarment({ product: params.product }, pageState);
  if (!isSettled(params, garment, pageState.isSizeSaved === true)) return askForSize(params, deps);
  const line = getCart()?.lines.nodes.find(({ id }) => id === lineItemId);
  const next = findNextVariant(line, params, garment);
  const result = await onAction({
    action: 'UPDATE_CART_V2',
    params: {
      editAttributes: editWith(attributesOf(garment), garment),
      // Only a variant with an id of its own takes the place of the line's.
      variant: { ...garment.variant, ...(next && { id: next }) },
      product: readRecord(params.product),
      pageState,
      lineItemId,
      keepsQuantity: true,
      updateCartPageStateRequired: true,
    },
  });
  // Of a variant that it has too little of, the shop gives a line fewer pieces, or none, and says so in words of its own.
  const isShort = isRefused(result) && result?.message !== somethingWentWrong;
  if (line && next && isShort) await putBack(line, onAction);
  return result;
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

/** The retailer's own ways into the bag, which see to a garment's size and fit, and the way to the daily drops. */
export const bagActions: ActionTable = {
  HVN_CUSTOM_ADD_TO_CART: addGarment,
  HVN_CUSTOM_UPDATE_CART: changeGarment,
  OPEN_DAILY_DROPS: openDrops,
};
