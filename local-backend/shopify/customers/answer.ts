import type { CustomerErrorCode } from '@shopify/hydrogen-react/storefront-api-types';
import type { Context, Shop } from '../shop';
import type { Fault } from './account';
import type { Customer } from './customer';
import { customerOf } from './sessions';

/** The API says what it refuses under a new name and under an old one. */
export const answer = (payload: Record<string, unknown>, customerUserErrors: readonly Fault[] = []) => ({
  ...payload,
  customerUserErrors,
  userErrors: customerUserErrors,
});

export type Answer = ReturnType<typeof answer>;

export const refuse = (code: CustomerErrorCode, field: readonly string[] | null, message: string) =>
  answer({}, [{ code, field, message }]);

export interface Signed {
  customerAccessToken: string;
}

/** A mutation for someone who is signed in. */
export const signed =
  <Args>(run: (customer: Customer, args: Args & Signed, shop: Shop) => Answer) =>
  (_root: unknown, args: Args & Signed, { shop }: Context) => {
    const customer = customerOf(shop, args.customerAccessToken);
    return customer
      ? run(customer, args, shop)
      : refuse('TOKEN_INVALID', ['customerAccessToken'], 'You are not signed in any more.');
  };
