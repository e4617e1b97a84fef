import type { CartErrorCode, CartWarningCode } from 'newest-storefront/storefront-api-types';

/** What a change of a cart has to say. A change with errors has not happened. */
export interface Outcome {
  userErrors: readonly { code: CartErrorCode; field: readonly string[]; message: string }[];
  warnings: readonly { code: CartWarningCode; message: string; target: string }[];
}

export const done: Outcome = { userErrors: [], warnings: [] };

export const refusal = (code: CartErrorCode, field: readonly string[], message: string) => [
  { code, field, message },
];

export const refused = (...error: Parameters<typeof refusal>): Outcome => ({
  userErrors: refusal(...error),
  warnings: [],
});
