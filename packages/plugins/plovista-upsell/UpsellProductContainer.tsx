/*
 * Offers a few products recommended for the first product of the bag, each drawn by the block for
 * upsell items. The offer follows the cart: a product that enters the bag drops out, and the next
 * recommendation moves up.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { toInteger } from '@plovista/core/appSettings/readers';
import { useCart } from '@plovista/shopify/data/cart/shown/useCart';
import { useProducts } from '@plovista/shopify/hooks/lists/useProducts';
import { BlockCard, type BlockCardAttributes } from '@plovista/ui/rows/BlockCard';

interface UpsellAttributes extends BlockCardAttributes {
  limit?: number | string;
}

const inBag = { isInsideCartPage: true, cartActionParams: { fromCart: true } };

/** What goes with the first product of the bag, and is not in the bag yet. */
export function UpsellProductContainer({
  attributes,
  onAction,
  BlockItemRender,
}: BlockViewProps<UpsellAttributes>) {
  const { lines } = useCart();
  const bought = lines.map(({ merchandise }) => merchandise.product.id);
  const { productList = [] } = useProducts({ query: { productRecommendationId: bought[0] } });
  // A limit that is missing, 0 or not a number becomes 2.
  const limit = toInteger(attributes.limit) || 2;
  // The filter goes before the cut. With a, b and c recommended, a in the bag and a limit of 2,
  // this offers b and c; the other order would leave b alone.
  const offered = productList.filter(({ node }) => !bought.includes(node.id)).slice(0, limit);
  // Holds while the products are still loading too, as the list is empty until then.
  if (offered.length === 0) return null;
  const card = {
    ...attributes,
    title: 'Frequently bought together',
    accessButton: '',
    childContainerStyle: { paddingHorizontal: 12, paddingBottom: 8, gap: 8 },
    wholeContainerStyle: { backgroundColor: '#D8DEFF' },
  };
  return (
    <BlockCard attributes={card}>
      {offered.map((product) => (
        <BlockItemRender
          key={product.node.id}
          block={{ name: 'plovista/upsell-product-item', attributes: inBag }}
          blockData={product}
          onAction={onAction}
        />
      ))}
    </BlockCard>
  );
}
