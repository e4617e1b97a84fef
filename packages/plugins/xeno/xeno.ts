/*
 * Plugs a paid membership into the shop once the plugin is activated. The single call to activate
 * starts the customer fetch, registers pages, blocks and actions, and adds filters that are
 * consulted later. What the price filter answers depends on the user at that moment and on the
 * settings captured at activation, while a storage subscription asks for a redraw when membership
 * begins or ends.
 */
import { addFilter } from '@plovista/core/hooks/bus';
import { onEvent } from '@plovista/core/hooks/events';
import { drawAnew } from '@plovista/core/hooks/redraws';
import { actions } from '@plovista/core/registries/actions';
import { blocks } from '@plovista/core/registries/blocks';
import { pages } from '@plovista/core/registries/pages';
import { getUser } from '@plovista/core/services/user';
import { appStorageApi } from '@plovista/core/state/appStorage';
import type { PluginRecord } from '@plovista/core/types';
import { InsiderBadge, InsiderButton } from './InsiderButton';
import { MarivoInsider } from './MarivoInsider';
import { MarivoInsiderCustomerFetch, refreshCustomer } from './MarivoInsiderCustomerFetch';
import { MarivoInsiderFooter } from './MarivoInsiderFooter';
import { MembershipCartNote } from './MembershipCartNote';
import { memberPrice } from './memberPrice';
import { isMember } from './members';
import { membershipPageSplicer } from './membershipPageSplicer';
import { membershipPages } from './membershipPages';
import { planActions } from './planActions';
import { isPlanLine } from './planLines';
import { percentageIn } from './settings';

/** The programme may make a member of who has ordered, which takes it a moment. */
const settlingTime = 3000;

/** A membership that another retailer sells: members pay less, and the loyalty service Xeno keeps their ledger. */
export const xeno: PluginRecord<'xeno'> = {
  id: 'xeno',
  name: 'Xeno',
  activate(entry) {
    // An entry without settings counts as an empty object, and the callbacks below go on using
    // this same object.
    const settings = entry?.settings ?? {};
    // Not awaited, so the registrations below do not wait for the customer to arrive.
    void MarivoInsiderCustomerFetch({ settings });
    onEvent('orderComplete', () => void setTimeout(refreshCustomer, settlingTime));

    pages.registerPages(membershipPages);
    blocks.registerBlocks({
      'plovista/marivo-insider': () => MarivoInsider,
      'plovista/marivo-insider-footer': () => MarivoInsiderFooter,
      'plovista/marivo-insider-button': () => InsiderButton,
      'plovista/marivo-insider-badge': () => InsiderBadge,
    });
    actions.registerActions(planActions);

    addFilter(
      'plovista-cart-product-card-review-special-text',
      'cm-commerce-reviews',
      () => MembershipCartNote,
    );
    // The user is read on each call, so a login counts at the next asking. Since ?? replaces only
    // null and undefined, a percentage of 0 stays 0 and a missing one becomes 10.
    addFilter('product-list-special-price', 'bold-sub', () =>
      isMember(getUser()) ? memberPrice(percentageIn(settings) ?? 10) : undefined,
    );
    // The lists that are open by then get or lose the members' prices.
    appStorageApi().subscribe(({ user }, previous) => {
      // Storage changes that leave membership as it was cost no redraw.
      if (isMember(user) !== isMember(previous.user)) drawAnew();
    });
    addFilter('force-update-user-tags', 'user-tags', () => true);
    // A plan line is refused whatever was decided before; other lines keep the answer passed in.
    addFilter('shopify-cart-can-update-line-item', 'free-gift', (isAllowed, { lineItem }) =>
      isPlanLine(lineItem) ? false : isAllowed,
    );
    addFilter('inapp-page-data-response', 'bold-sub', membershipPageSplicer(settings));
  },
};
