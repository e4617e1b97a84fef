import { runDataSource } from '@plovista/core/dataSources/runDataSource';
import type {
  MoneyV2,
  ProductOption,
  ProductVariant,
  SelectedOption,
} from '@shopify/hydrogen-react/storefront-api-types';

const query = `query ProductById($id: ID!) {
  product(id: $id) {
    id
    handle
    title
    onlineStoreUrl
    description
    images(first: 10) { nodes { url } }
    metafields(identifiers: [
      { namespace: "custom", key: "accordions" }
      { namespace: "custom", key: "bespoke" }
    ]) { value namespace key }
    priceRange { ...Prices }
    compareAtPriceRange { ...Prices }
    options { id name values }
    variants(first: 50) {
      edges {
        node {
          title
          availableForSale
          id
          image { id url }
          selectedOptions { name value }
          price { amount }
        }
      }
    }
  }
}
fragment Prices on ProductPriceRange {
  minVariantPrice { amount currencyCode }
  maxVariantPrice { amount currencyCode }
}`;

type Price = Pick<MoneyV2, 'amount' | 'currencyCode'>;
type PriceRange = Record<'minVariantPrice' | 'maxVariantPrice', Price>;

export interface ProductByIdRecord {
  id: string;
  handle: string;
  title: string;
  onlineStoreUrl?: string | null;
  description: string;
  images: { nodes: { url: string }[] };
  /** "accordions" and "bespoke"; an entry is empty where the product lacks the field. */
  metafields: ({ value: string; namespace: string; key: string } | null)[];
  priceRange: PriceRange;
  compareAtPriceRange: PriceRange;
  options: Pick<ProductOption, 'id' | 'name' | 'values'>[];
  variants: {
    edges: {
      node: Pick<ProductVariant, 'title' | 'availableForSale' | 'id'> & {
        image?: { id?: string | null; url: string } | null;
        selectedOptions: SelectedOption[];
        price: Pick<MoneyV2, 'amount'>;
      };
    }[];
  };
}

/** A product by its id, or nothing where the shop has none of it. A request that fails rejects. */
export async function getProductById(id: string): Promise<ProductByIdRecord | undefined> {
  const [result] = await runDataSource(
    { dataSource: { source: 'shopify' } },
    { methodName: 'gqlQuery', params: { query, variables: { id } } },
  );
  const answer = result as { data?: { data?: { product?: ProductByIdRecord | null } } } | undefined;
  return answer?.data?.data?.product ?? undefined;
}
