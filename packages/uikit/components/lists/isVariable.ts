/** Shops that came before this one mark products that have variants. */
export const isVariable = (product: unknown): boolean =>
  typeof product === 'object' && product !== null && 'type' in product && product.type === 'variable';
