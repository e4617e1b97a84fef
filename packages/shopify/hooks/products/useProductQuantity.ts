import { usePageState } from '@plovista/core/state/pageState';

interface Limits {
  minQuantity?: number;
  maxQuantity?: number;
}

/** The quantity that the page keeps. What lies outside the limits is not taken over. */
export function useProductQuantity({ minQuantity = 1, maxQuantity }: Limits = {}) {
  const productQuantity = usePageState((state) => state.productQuantity) ?? 1;
  const setPageStateVar = usePageState((state) => state.setPageStateVar);
  return {
    productQuantity: productQuantity as number,
    setProductQuantity(quantity: unknown): void {
      const isWithin =
        typeof quantity === 'number' &&
        quantity >= minQuantity &&
        quantity <= (maxQuantity ?? Number.POSITIVE_INFINITY);
      if (isWithin) setPageStateVar('productQuantity', quantity);
    },
  };
}
