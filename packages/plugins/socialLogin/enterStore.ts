import { logError } from '@plovista/core/log/developerLog';
import type { ActionRecord } from '@plovista/core/types';
import { associateCustomerWithCart } from '@plovista/shopify/actions/login/associateCustomerWithCart';
import { announceUser, trackLogin } from '@plovista/shopify/actions/login/customerReports';
import { type CustomerAnswer, readCustomer } from '@plovista/shopify/actions/login/customerRequest';
import { redirectAfterLogin } from '@plovista/shopify/actions/login/redirectAfterLogin';
import { partFromFormer } from '@plovista/shopify/actions/session/formerCustomer';
import { showFailure, showMessage } from '@plovista/shopify/actions/showMessage';
import { askShop } from '@plovista/shopify/data/requests/runShopifyMethod';
import type { Mutation } from '@shopify/hydrogen-react/storefront-api-types';
import type { SocialAuthRecord } from './bridge';

type Answer = CustomerAnswer<'customerAccessTokenCreate' | 'customerAccessTokenCreateWithMultipass'>;

async function takeOverCart({ cart, coreDispatch }: SocialAuthRecord, accessToken: string): Promise<void> {
  if (!cart?.id) return;
  const { data: answer } = await askShop<Pick<Mutation, 'cartBuyerIdentityUpdate'>>(
    'cartBuyerIdentityUpdate',
    { cartId: cart.id, customerAccessToken: accessToken },
  );
  const update = answer.data?.cartBuyerIdentityUpdate;
  if (update) coreDispatch?.({ type: 'SET_APP_VAR_LOCAL', name: 'cart', value: { ...update.cart } });
}

/**
 * Logs a customer in with the access token that the shop is asked for. They take their bag along, and go on to where the
 * login was asked for, else to where this way in leads.
 */
export async function enterStore(
  signIn: SocialAuthRecord,
  request: Promise<Answer>,
  findWayOn: () => ActionRecord,
): Promise<void> {
  const { handleAction, coreDispatch, runDataSource } = signIn;
  try {
    const { payload, errors } = await request;
    const accessToken = payload?.customerAccessToken?.accessToken;
    if (errors[0]) await showMessage(errors[0].message, signIn);
    if (errors[0] || !accessToken) return;

    const customer = await readCustomer(accessToken);
    const isOwnBag = await partFromFormer(customer.id);
    // Listeners expect the app storage to be that of a guest still.
    trackLogin(customer, 'facebook');
    announceUser(customer);
    await takeOverCart(signIn, accessToken);
    const { email, phone, defaultAddress } = customer;
    await associateCustomerWithCart({ accessToken, email, phone, defaultAddress, isOwnBag });
    coreDispatch?.({ type: 'SET_APP_VAR_LOCAL', name: 'user', value: { accessToken, ...customer } });
    await redirectAfterLogin({ redirectAction: findWayOn() }, { handleAction, coreDispatch, runDataSource });
  } catch (error) {
    logError('The shop could not log the customer in', error);
    await showFailure(signIn);
  }
}
