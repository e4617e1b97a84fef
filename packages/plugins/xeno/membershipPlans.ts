import { entriesOf } from '@plovista/core/template/toList';
import type { ProductListData } from '@plovista/shopify/data/catalogue/productList';
import type { ProductRecord, VariantEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { payloadOf } from '@plovista/shopify/data/client/response';
import { askShop } from '@plovista/shopify/data/requests/runShopifyMethod';
import { useQuery } from '@tanstack/react-query';
import compact from 'lodash/compact';
import { useXenoSettings, type XenoSettings } from './settings';

/** What one becomes a member by: a product whose only variant matters. */
export interface MembershipPlan {
  title: string;
  price: string;
  product: { node: ProductRecord };
  variant: VariantEdge;
}

/** The shop calls a plan "Insider - 12 Months": what tells it from the others comes last. */
function toPlan(product: { node: ProductRecord }): MembershipPlan | undefined {
  const { title = '', priceRange, variants } = product.node;
  const variant = variants?.edges[0];
  const { currencyCode, amount } = priceRange?.maxVariantPrice ?? {};
  return (
    variant && {
      title: title.slice(title.lastIndexOf('-') + 1),
      price: `${currencyCode} ${amount}`,
      product,
      variant,
    }
  );
}

const idsIn = ({ productids }: XenoSettings): string[] =>
  entriesOf(productids).flatMap(({ product_id }) =>
    /^\d+$/.test(String(product_id)) ? [`gid://shopify/Product/${product_id}`] : [],
  );

/** In the order of the ids. What the shop does not have is left out. */
async function loadMembershipPlans(ids: string[]): Promise<MembershipPlan[]> {
  if (ids.length === 0) return [];
  const params = { ids, showHiddenProducts: true };
  const { products } = payloadOf(await askShop<ProductListData>('products', params));
  return compact(products.edges.map(toPlan));
}

export function useMembershipPlans() {
  const ids = idsIn(useXenoSettings());
  return useQuery({ queryKey: ['membershipPlans', ids], queryFn: () => loadMembershipPlans(ids) });
}
