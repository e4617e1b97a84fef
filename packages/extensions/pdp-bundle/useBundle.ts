import type { OnAction } from '@plovista/app/types';
import { sameData } from '@plovista/core/dataSources/values';
import { useFresh } from '@plovista/core/hooks/drawing';
import { useAppStorage } from '@plovista/core/state/appStorage';
import { useFollowing } from '@plovista/core/state/useFollowing';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import { useSteady } from '@plovista/core/state/useSteady';
import { changeBag } from '@plovista/shopify/actions/cart/changeBag';
import { messageAction } from '@plovista/shopify/actions/showMessage';
import { cartOf } from '@plovista/shopify/data/cart/stored/storedCart';
import { needsPage } from '@plovista/shopify/data/catalogue/needsPage';
import type { ProductEdge, VariantRecord } from '@plovista/shopify/data/catalogue/productRecord';
import { useProducts } from '@plovista/shopify/hooks/lists/useProducts';
import { optionsOf } from '@plovista/shopify/hooks/options/choice';
import { type BagLines, describeItem, firstChoice, type ItemChoice, toLines } from './bundleItems';

const readBag = (cart: ReturnType<typeof cartOf>): BagLines =>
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
 * page, and when the bag changes.
 */
export function useBundle(
  products: ProductEdge[],
  shown: VariantRecord | undefined,
  onAction: OnAction | undefined,
) {
  const bag = useAppStorage((state) => readBag(cartOf(state)), sameData);
  const listed = products.filter(({ node }) => node?.media);
  const start = useSteady({
    listed,
    bag,
    choices: Object.fromEntries(
      listed.map((product) => [product.node.id, firstChoice(product, optionsOf(shown))]),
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
    const result = await changeBag(
      { action: 'MANAGE_CART', params: { lineItemsToAdd } },
      { onAction, confirmation: 'Added to cart' },
    );
    return result?.status === 'success';
  };

  return {
    items,
    isAdding,
    choose: (id: string, choice: ItemChoice) => setChoices({ ...choices, [id]: choice }),
    add: () => runAlone(add),
  };
}
