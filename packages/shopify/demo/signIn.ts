import { addFilter } from '@plovista/core/hooks/bus';
import type { ActionRecord, BlockRecord, InAppPageRecord } from '@plovista/core/types';
import { PageId } from '../actions/navigation/ShopifyPages';
import { colors } from './look';

const clientId = 'demo-sign-in';

/** Where shoppers come in, whoever describes these pages, and how each is left. Onboarding goes by itself. */
const doors: Record<string, ActionRecord[]> = {
  Onboarding: [],
  [PageId.customer.loginOptions]: [
    { action: 'GO_TO_HOME' },
    { action: 'OPEN_HOME', params: { replacePage: true } },
  ],
};

const button = (wayOn: ActionRecord[]): BlockRecord => ({
  name: 'plovista/heading',
  clientId,
  attributes: {
    text: 'Sign in as Ada',
    // The demo shop's backend brings the action that signs in.
    plovistaAction: {
      action: 'MULTIPLE_ACTIONS',
      params: { actions: [{ action: 'DEMO_SIGN_IN' }, ...wayOn] },
    },
    ___excludeParsing: ['plovistaAction'],
    alignment: 'center',
    bold: true,
    fontSize: 16,
    color: colors.ink,
    bgColor: colors.ivory,
    paddingTop: 15,
    paddingBottom: 15,
    marginLeft: 24,
    marginRight: 24,
    marginBottom: 20,
  },
});

/** Lets whoever tries the app out in with one tap. */
export function registerDemoSignIn(): void {
  addFilter('inapp-page-data-response', 'demo', (page: InAppPageRecord, { pageId }: { pageId: string }) => {
    const wayOn = Object.hasOwn(doors, pageId) ? doors[pageId] : undefined;
    if (!wayOn) return page;
    // A page that the app holds comes here each time it opens.
    const others = (page.stickyFooter?.blocks ?? []).filter((block) => block.clientId !== clientId);
    page.stickyFooter = { ...page.stickyFooter, blocks: [...others, button(wayOn)] };
    return page;
  });
}
