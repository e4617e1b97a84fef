import type { OnAction } from '@plovista/app/types';
import { useFresh } from '@plovista/core/hooks/drawing';
import { useFollowing } from '@plovista/core/state/useFollowing';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import { useSteady } from '@plovista/core/state/useSteady';
import { changeBag } from '@plovista/shopify/actions/cart/changeBag';
import { messageAction } from '@plovista/shopify/actions/showMessage';
import { countVariant } from '@plovista/shopify/data/cart/hasGoods';
import { countInBag } from '@plovista/shopify/data/cart/shown/restocked';
import { getCart } from '@plovista/shopify/data/cart/stored/storedCart';
import { needsPage } from '@plovista/shopify/data/catalogue/needsPage';
import type { ProductEdge, VariantRecord } from '@plovista/shopify/data/catalogue/productRecord';
import { useCurrentCart } from '@plovista/shopify/hooks/cart/storedCarts';
import { useProducts } from '@plovista/shopify/hooks/lists/useProducts';
import { optionsOf } from '@plovista/shopify/hooks/options/choice';
import { useState } from 'react';
import { type BagLines, describeItem, firstChoice, type ItemChoice, toLines } from './bundleItems';

const readBag = (cart: ReturnType<typeof getCart>): BagLines =>
  (cart?.lines.nodes ?? []).map(({ merchandise, quantity }) => ({
    variantId: merchandise.id,
    quantity,
  }));

/** What goes with a product; nothing before the shop has answered. */
export function useCompanions(product: ProductEdge | undefined): ProductEdge[] {
  const productRecommendationId = useFresh(() => (needsPage(product?.node) ? undefined : product?.node?.id));
  const { productList = [] } = useProducts({ query: { productRecommendationId }, limit: 2 });
  return useFresh(() => (productRecommendationId ? productList.filter(({ node }) => !needsPage(node)) : []));
}

/**
 * The products of a bundle as the shopper wants them. They begin anew with other products, with another variant on the
 * page, and when the bag changes, unless that comes of a tap that could not bring in all.
 */
export function useBundle(
  products: ProductEdge[],
  shown: VariantRecord | undefined,
  onAction: OnAction | undefined,
) {
  const cart = useCurrentCart();
  const bag = readBag(cart);
  const listed = products.filter(({ node }) => node?.media);
  // What came in although another garment had sold out, and how many the bag has had since. With the next tap it would come
  // once more.
  const [partly, setPartly] = useState<(BagLines[number] & { id: string })[]>([]);
  const cameIn = partly.filter(({ variantId, quantity }) => countVariant(cart, variantId) >= quantity);
  // What was bought or taken out since counts no more, also when the shopper has the same again.
  if (cameIn.length < partly.length) setPartly(cameIn);
  const hasComeIn = (id: string) => cameIn.some((item) => item.id === id);
  const page = useSteady({ listed, options: optionsOf(shown) });
  // What the shopper had chosen at the last tap, which the bag may never have taken in full.
  const [tapped, setTapped] = useState<{ page: typeof page; choices: Record<string, ItemChoice> }>();
  const kept = tapped?.page === page ? tapped.choices : {};
  const start = useSteady({
    page,
    bag,
    choices: Object.fromEntries(
      listed.map((product) => {
        const { id } = product.node;
        const choice = kept[id] ?? firstChoice(product, page.options);
        return [id, { ...choice, isTicked: choice.isTicked && !hasComeIn(id) }];
      }),
    ),
  });
  const [choices, setChoices] = useFollowing<Record<string, ItemChoice>>(start.choices);
  const [isAdding, runAlone] = useSingleRun();

  const items = listed.map((product) =>
    describeItem(product, choices[product.node.id] ?? firstChoice(product), bag),
  );

  /** Tells whether the bag has taken what is ticked. */
  const add = async (): Promise<boolean> => {
    const lineItemsToAdd = toLines(items);
    if (lineItemsToAdd.length === 0) {
      await onAction?.(messageAction('Please choose products to add to cart'));
      return false;
    }
    // What came in or can't be had begins anew, or it could not be chosen again.
    const open = items.filter(({ product, shortage }) => !shortage && !hasComeIn(product.node.id));
    const wanted = open.map(({ product, selection, isTicked }) => [product.node.id, { selection, isTicked }]);
    setTapped({ page, choices: Object.fromEntries(wanted) });
    const before = getCart();
    const result = await changeBag(
      { action: 'MANAGE_CART', params: { lineItemsToAdd } },
      { onAction, confirmation: 'Added to cart' },
    );
    if (result?.status === 'success') {
      setPartly([]);
      setTapped(undefined);
      return true;
    }
    const added = items.flatMap(({ product, variant }) => {
      if (!variant) return [];
      const quantity = countInBag(variant.id);
      const hasCome = quantity > countVariant(before, variant.id);
      return hasCome ? [{ id: product.node.id, variantId: variant.id, quantity }] : [];
    });
    setPartly([...cameIn, ...added]);
    return false;
  };

  return {
    items,
    isAdding,
    choose: (id: string, choice: ItemChoice) => setChoices({ ...choices, [id]: choice }),
    add: () => runAlone(add),
  };
}
