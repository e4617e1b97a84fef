/*
 * Describes a page of rows that each carry one action. facebookAnalytics registers it and also
 * gives ACTION_TEST its handler.
 */
import type { ActionRecord, InAppPageRecord } from '@plovista/core/types';

/**
 * The clientId is made from the title, 'playground-Log out' for instance, so two rows with the
 * same title would share an id.
 */
const row = (title: string, plovistaAction: ActionRecord) => ({
  name: 'plovista/actionbar',
  clientId: `playground-${title}`,
  attributes: { title, plovistaAction },
});

/** For developers, who try events and notifications out. */
export const fbPlayground: InAppPageRecord = {
  id: 'checkout',
  title: 'Checkout',
  attributes: { renderType: 'normal' },
  blocks: [
    row('ACTION_TEST', { action: 'ACTION_TEST', workflowId: 'playground' }),
    row('TRIGGER_LOCAL_NOTIFICATION', { action: 'TRIGGER_LOCAL_NOTIFICATION' }),
    row('SEND_LOCAL_NOTIFICATION', { action: 'SEND_LOCAL_NOTIFICATION' }),
    row('Log out', { action: 'LOGOUT' }),
  ],
};
