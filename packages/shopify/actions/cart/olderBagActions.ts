import { applyFilters } from '@plovista/core/hooks/bus';
import { emitEvent } from '@plovista/core/hooks/events';
import type { AsyncFilter } from '@plovista/core/hooks/points';
import { readRecord } from '@plovista/core/hooks/sent';
import { logError } from '@plovista/core/log/developerLog';
import { getExtensionSettings } from '@plovista/core/plugins/extensionSettings';
import { toList } from '@plovista/core/template/toList';
import type {
  ActionDeps,
  ActionHandler,
  ActionTable,
  GivenParams,
  HandleAction,
  UnknownRecord,
} from '@plovista/core/types';
import type { AttributeInput } from '@shopify/hydrogen-react/storefront-api-types';
import partition from 'lodash/partition';
import type { OrEdge, TrackedProduct, TrackedVariant } from '../../data/analytics/productParams';
import { hasPieces } from '../../data/cart/hasGoods';
import { getCartCurrentQuantity } from '../../data/cart/shown/cartModel';
import { getCheckout } from '../../data/cart/stored/storedCart';
import { needsPage } from '../../data/catalogue/needsPage';
import { somethingWentWrong } from '../../data/format/failureText';
import { platformAttributes } from './cartAttributes';
import { addToCart, removeCartLineItem, updateCart } from './cartLines';
import { type BagAnswer, refusalText } from './outcome';

/**
 * What the product blocks of the older kit ask for. They take every answer but "fail" for a success, so a change that
 * was not made always answers that.
 */
const fail = (message?: string): BagAnswer => ({ status: 'fail', message });

/** A variant as a page shows it. `variationSelected` says that the shopper has chosen it. */
type ShownVariant = OrEdge<TrackedVariant> & { variationSelected?: unknown };

/** A product, or the entry of a list with it. An entry can name the variant that its page shows. */
type Offer = TrackedProduct | { node: TrackedProduct; variants?: ShownVariant[] };

const readOffer = (offer: Offer) => {
  const { node, variants } = 'node' in offer ? offer : { node: offer, variants: undefined };
  return { node, shown: toList(variants)[0], all: toList(node.variants?.edges) };
};

/** The variant that a tap adds, or why it adds none. A list has no room for a choice, nor for measures. */
export function chooseVariant(offer: Offer, isInList: boolean): ShownVariant | string {
  const { node, shown, all } = readOffer(offer);
  if (isInList && needsPage(node)) return 'Please select a product variant';
  if (all.length > 1 && (isInList || !shown?.variationSelected)) return 'Please select a product variant';
  const variant = isInList ? all[0] : (shown ?? all[0]);
  return variant?.node?.id && variant.node.availableForSale !== false ? variant : 'Product is not available';
}

function isAboveLimit(quantity: number): boolean {
  const settings = getExtensionSettings('shopify') ?? {};
  const limit = Number.parseFloat(String(settings.max_limit_of_unique_products_in_cart));
  const isLimited = Number(settings.limit_number_of_unique_products_in_cart) === 1;
  return isLimited && quantity > (Number.isNaN(limit) ? 4 : limit);
}

const endAdding = ({ coreDispatch }: ActionDeps) =>
  coreDispatch?.({ type: 'SET_PAGE_VAR', name: 'addingToCart', value: false });

interface AddRequest {
  checkoutId?: string;
  lineItems?: { variantId: string; quantity?: number; customAttributes?: AttributeInput[] }[];
  attributes?: AttributeInput[];
}

interface AddOffer {
  product: { node: TrackedProduct };
  selectedVariant: ShownVariant;
  pageState: UnknownRecord;
  handleAction: HandleAction;
}

interface AddedLine extends TrackedProduct {
  pageId: unknown;
  variant?: TrackedVariant;
  quantity: number;
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    /** Without a request, nothing is added. */
    'shopify-add-to-cart-params': AsyncFilter<AddRequest | null | undefined, [offer: AddOffer]>;
  }
  interface Events {
    'cart.add': (line: AddedLine) => void;
    'cart.update': (checkout: ReturnType<typeof getCheckout>) => void;
  }
}

async function addOne(params: GivenParams<'ADD_TO_CART'>, deps: ActionDeps): Promise<BagAnswer> {
  const { pageState = {}, handleAction } = deps;
  const product = readRecord(params.product);
  if (!product) throw new Error('ADD_TO_CART brings no product');
  const variant = chooseVariant(product, Boolean(params.fromList || params.fromCart));
  if (typeof variant === 'string') return fail(variant);
  const variantId = variant.node?.id ?? '';
  const inBag = getCartCurrentQuantity(variantId);
  if (inBag && isAboveLimit(inBag + 1)) {
    endAdding(deps);
    return fail('Max limit reached');
  }

  const { node } = readOffer(product);
  const choices = Object.entries((pageState.productAttributes as UnknownRecord | undefined) ?? {});
  const customAttributes = [
    { key: 'plovista_checkout', value: 'v3' },
    ...choices.map(([key, value]) => ({ key, value: String(value) })),
  ];
  // Plug-ins may want something first, such as who a gift card is for. They tell the shopper themselves.
  const request = await applyFilters(
    'shopify-add-to-cart-params',
    {
      checkoutId: getCheckout()?.id,
      lineItems: [{ customAttributes, variantId, quantity: 1 }],
      attributes: platformAttributes(),
    },
    { product: { node }, selectedVariant: variant, pageState, handleAction },
  );
  const line = request?.lineItems?.[0];
  if (!line) return fail();

  const { pageId } = pageState;
  const result = await addToCart({ ...line, product: { node }, variant, pageId }, deps);
  const refusal = refusalText(result);
  if (refusal) return fail(refusal);
  emitEvent('cart.add', { ...node, pageId, variant: variant.node, quantity: 1 });
  return { status: 'success', message: 'Added to cart' };
}

const addProduct: ActionHandler<'ADD_TO_CART'> = async ({ params = {} }, deps) => {
  try {
    return await addOne(params, deps);
  } catch (error) {
    logError(error);
    return fail(somethingWentWrong);
  } finally {
    if (params.fromList !== true && params.fromList !== 1) endAdding(deps);
  }
};

/** The line that a product stands for: one of the bag itself, or the one with the product's first variant. */
function findLineId(product: Offer & { id?: string }): string | undefined {
  const lines = partition(getCheckout()?.lineItems?.edges, ({ node }) => hasPieces(node)).flat();
  const variantId = readOffer(product).all[0]?.node?.id;
  const line =
    lines.find(({ node }) => node.id === product.id) ??
    lines.find(({ node }) => variantId && node.variant.id === variantId);
  return line?.node.id;
}

const updateQuantity: ActionHandler<'UPDATE_CART_QUANTITY'> = async ({ params = {} }, deps) => {
  const quantity = Number.parseInt(String(params.quantity), 10);
  if (isAboveLimit(quantity)) {
    endAdding(deps);
    return fail('Max limit reached');
  }
  try {
    const product = readRecord(params.product);
    const lineItemId = product && findLineId(product);
    if (!lineItemId || Number.isNaN(quantity)) return fail(somethingWentWrong);
    const line = { lineItemId, updateCartPageStateRequired: true };
    const result =
      quantity > 0 ? await updateCart({ ...line, quantity }, deps) : await removeCartLineItem(line, deps);
    const refusal = refusalText(result);
    if (refusal) return fail(refusal);
    if (quantity > 0) emitEvent('cart.update', getCheckout());
    return undefined;
  } catch (error) {
    logError(error);
    return fail(somethingWentWrong);
  }
};

declare module '@plovista/core/hooks/points' {
  interface Actions {
    ADD_TO_CART: { params?: { product?: Offer; fromList?: unknown; fromCart?: unknown } };
    UPDATE_CART_QUANTITY: { params?: { product?: Offer & { id?: string }; quantity?: number | string } };
  }
  interface ActionResults {
    ADD_TO_CART: BagAnswer;
    UPDATE_CART_QUANTITY: BagAnswer;
  }
}

export const olderBagActions: ActionTable = {
  ADD_TO_CART: addProduct,
  UPDATE_CART_QUANTITY: updateQuantity,
};
