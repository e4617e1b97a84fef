/*
 * Describes the developer page as data: each row or button names an action, and developerActions
 * and transferActions hold what it does. The blocks for moving a login come last and only for
 * makers, under the same condition by which developerMode registers their actions. Their input is
 * named checkoutUserId because SET_CHECKOUT_AND_LOGIN finds the code in the page state by that
 * name.
 */
import type { InAppPageRecord } from '@plovista/core/types';

/**
 * The clientId is made from the action, as in developer-COPY_USER_DATA, so two rows with the same
 * action would share one. What is given as more comes last and wins over the title and the action.
 */
const row = (title: string, action: string, more: object = {}) => ({
  name: 'plovista/actionbar',
  clientId: `developer-${action}`,
  attributes: { title, plovistaAction: { action, params: {} }, ...more },
});

/**
 * For the rows that clear something or switch it off.
 */
const danger = { fontColor: '#CB4141' };

/** Whoever has the code is logged in as that shopper. */
const transfer = [
  row('Copy checkout and login', 'COPY_CHECKOUT_AND_LOGIN'),
  {
    name: 'plovista/layout',
    clientId: 'developer-login',
    attributes: { style: { paddingHorizontal: 12 } },
    innerBlocks: [
      {
        name: 'plovista/input',
        clientId: 'developer-code',
        attributes: {
          label: 'Enter the checkout and login code',
          leftIcon: 'shopping-cart',
          name: 'checkoutUserId',
        },
      },
      {
        name: 'plovista/ActionButton',
        clientId: 'developer-set-login',
        attributes: {
          content: 'Set Checkout and login',
          plovistaAction: { action: 'SET_CHECKOUT_AND_LOGIN', params: {} },
        },
      },
    ],
  },
];

/** What the app's makers can do in a build that shoppers have too. A link opens it, so a login moves only for makers. */
export const developerPage = (isForMakers: boolean): InAppPageRecord => ({
  title: 'Developer Options',
  attributes: { renderType: 'normal' },
  blocks: [
    {
      name: 'plovista/blocksView',
      clientId: 'developer-options',
      attributes: {},
      innerBlocks: [
        row('Activate Developer Mode', 'ACTIVATE_DEVELOPER_MODE'),
        row('Subscribe to Test Push Channel', 'SUBSCRIBE_TO_TEST_PUSH_CHANNEL'),
        { name: 'plovista/developer-tool-is-cart-api', clientId: 'developer-cart-api', attributes: {} },
        row('Copy App logs', 'COPY_PLOVISTA_LOGS'),
        row('Copy App Storage data', 'COPY_APP_STORAGE_DATA'),
        row('Copy User Data', 'COPY_USER_DATA'),
        row('Copy Cart Data', 'COPY_CART_DATA'),
        row('Clear App logs', 'CLEAR_PLOVISTA_LOGS', danger),
        row('Deactivate Developer Mode', 'DEACTIVATE_DEVELOPER_MODE', danger),
        ...(isForMakers ? transfer : []),
      ],
    },
  ],
});
