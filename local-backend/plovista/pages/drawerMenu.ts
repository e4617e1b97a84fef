/*
 * Lays out the drawer: a header picture, the shopper's e-mail address and a column of entries. The
 * helper for entries puts `CLOSE_DRAWER` ahead of the action it is given, so an entry made without
 * it would leave the drawer open over the page it leads to.
 */
import type { ActionRecord } from '@plovista/core/types';
import { palette } from '../../pictures/palette';
import { block, note, openPage, screen, subtitle } from '../build';
import type { Page } from '../page';

/** Closes the drawer before it goes on. */
const entry = (text: string, action: ActionRecord) =>
  subtitle(text, {
    paddingTop: 14,
    paddingBottom: 14,
    plovistaAction: { action: 'MULTIPLE_ACTIONS', params: { actions: [{ action: 'CLOSE_DRAWER' }, action] } },
  });

/**
 * The header picture goes by the name `DRAWER_HEADER` and not by an address, so this page has no
 * need of the desk.
 */
export const drawerMenu: Page = () => ({
  title: 'Menu',
  attributes: { ...screen, insideSafeAreaView: true },
  blocks: [
    block('remoteImage', {
      name: 'DRAWER_HEADER',
      resizeMode: 'cover',
      style: { width: '100%', height: 150 },
    }),
    note('{{appStorageState.user.email}}', { paddingTop: 18, color: palette.slate }),
    entry('Home', { action: 'GO_TO_HOME' }),
    entry('Saved for later', { action: 'OPEN_WISHLIST' }),
    entry('Your orders', { action: 'LIST_ORDER' }),
    entry('The workroom', openPage('jacket', 'Sixty-two pieces')),
    entry('The cloth room', openPage('cloth', 'Our cloth')),
    entry('Size guide', openPage('size-guide', 'Size guide')),
    entry('Visit us', openPage('visit', 'Visit us')),
    entry('Every block', openPage('blocks', 'Blocks')),
    entry('Log out', { action: 'LOGOUT' }),
  ],
});
