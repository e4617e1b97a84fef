import { actions } from '@plovista/core/registries/actions';
import type { ActionTable } from '@plovista/core/types';
import { accountActions } from './account/accountActions';
import { addressActions } from './address/addressActions';
import { appActions } from './app/appActions';
import { cartActions } from './cart/cartActions';
import { catalogueActions } from './catalogue/catalogueActions';
import { checkoutActions } from './checkout/checkoutActions';
import { couponActions } from './coupon/couponActions';
import { giftCardActions } from './giftCard/giftCardActions';
import { languageActions } from './language/languageActions';
import { linkActions } from './links/linkActions';
import { loginActions } from './login/loginActions';
import { orderActions } from './order/orderActions';
import { pushActions } from './push/pushActions';
import { reviewActions } from './reviews/reviewActions';
import { sessionActions } from './session/sessionActions';
import { wishlistActions } from './wishlist/wishlistActions';

/** Every action that the shop brings, by its name. Each family stands in a folder of its own. */
export const commerceActionTable: ActionTable = {
  ...accountActions,
  ...addressActions,
  ...appActions,
  ...cartActions,
  ...catalogueActions,
  ...checkoutActions,
  ...couponActions,
  ...giftCardActions,
  ...languageActions,
  ...linkActions,
  ...loginActions,
  ...orderActions,
  ...pushActions,
  ...reviewActions,
  ...sessionActions,
  ...wishlistActions,
};

export function registerCommerceActions(): void {
  actions.registerDefaultActions(commerceActionTable);
}
