import { addFilter } from '@plovista/core/hooks/bus';
import { actions } from '@plovista/core/registries/actions';
import { addBagRule } from '@plovista/shopify/actions/cart/bagRules';
import { bagActions } from './actions/bagActions';
import { dayOfVisit } from './dateBag';
import { resizeBag } from './rules/resizeBag';
import { followBag } from './sync/followBag';

/** The bag’s actions, its rules for garments that belong together, and its way from phone to phone. */
export function activateBag(): void {
  actions.registerActions(bagActions);
  addFilter('add-to-cart-button-custom-action', 'response-data', () => ({
    action: 'HVN_CUSTOM_ADD_TO_CART',
    params: {},
  }));
  addFilter('cart-custom-attributes', 'theme-halvorn', (attributes) => [...attributes, dayOfVisit()]);
  // What lines come to adds up, and is what the checkout asks for.
  addFilter('cart-shows-decimals', 'theme-halvorn', () => true);
  addFilter('bag-strip-indent', 'theme-halvorn', () => 16);
  addBagRule('halvorn-sizes', { about: 'sizes', rule: resizeBag });
  followBag();
}
