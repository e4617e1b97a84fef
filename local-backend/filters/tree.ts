import type { ProductFilter } from '@shopify/hydrogen-react/storefront-api-types';
import { filtersOf, narrow } from '../shopify/catalogue/filters';
import type { Product } from '../shopify/catalogue/records';

/** The service filters by what the shop's own API filters by, under keys of its own. */
const keyOf = (group: string) => group.replace('filter', 'pf').replaceAll('.', '_');

const priceKey = keyOf('filter.v.price');
const priceRanges = ['*-999', '1000-1999', '2000-2999', '3000-4999', '5000-9999', '10000-*'];

/** Of a listed range, which comes back as ":999", "1000:1999" or "10000:", and of any other, as "990.00:2490.00". */
function priceFilter(range: string): ProductFilter {
  const [min, max] = range.split(/[-:]/).map((amount) => Number(amount) || undefined);
  return { price: { min, max } };
}

/** Reads what a request narrows its list by: `key[]=value` or `key[][]=value`, once for each value. */
export function filterReader(products: readonly Product[]) {
  const listed = new Map(
    filtersOf(products, []).flatMap(({ id, values }) =>
      values.map(({ label, input }) => [`${keyOf(id)} ${label}`, JSON.parse(input) as ProductFilter]),
    ),
  );
  const filterFor = (key: string, value: string) =>
    key === 'tag' ? { tag: value } : key === priceKey ? priceFilter(value) : listed.get(`${key} ${value}`);

  return (query: URLSearchParams): ProductFilter[] => {
    const chosen = [...query].flatMap(([name, value]) => {
      const key = /^(\w+)(?:\[\]){1,2}$/.exec(name)?.[1];
      return (key && filterFor(key, value)) || [];
    });
    // Nobody is shown what is sold out.
    return [{ available: true }, ...chosen];
  };
}

/** What a list can still be narrowed by, and how many products each choice would leave. */
export function filterTree(products: readonly Product[], filters: ProductFilter[]) {
  const others = filters.filter(({ price }) => !price);
  const prices = priceRanges.flatMap((key) => {
    const { length } = narrow(products, [...others, priceFilter(key)]);
    return length > 0 ? { key, doc_count: length } : [];
  });
  const groups = filtersOf(products, filters).filter(
    ({ id, type }) => type === 'LIST' && id !== 'filter.v.availability',
  );
  return [
    ...groups.map(({ id, label, values }) => ({
      filterOptionId: keyOf(id),
      label,
      filterType: 'list',
      selectType: 'multiple',
      values: values.map((value) => ({ key: value.label, doc_count: value.count })),
    })),
    {
      filterOptionId: priceKey,
      label: 'Price',
      filterType: 'price',
      selectType: 'multiple',
      values: prices,
    },
  ];
}
