import { addFilter } from '@plovista/core/hooks/bus';
import { addBlocksToPage, insertBlocks } from '@plovista/core/pages/insertBlocks';
import type { ActionRecord, BlockRecord } from '@plovista/core/types';

const ink = '#1C2130';

const emailCode: BlockRecord = {
  name: 'plovista/actionbar',
  clientId: 'demo-email-code',
  attributes: {
    title: 'Log in with a code to your e-mail',
    plovistaAction: { action: 'OPEN_INAPP_PAGE', pageId: 'ZiveveEmailOtpRequest' },
    containerStyle: { backgroundColor: '#FFFFFF', borderRadius: 0 },
  },
};

/** The demo shop's backend brings the action that signs in. */
const signIn = (...wayOn: ActionRecord[]): BlockRecord => ({
  name: 'plovista/button',
  clientId: 'demo-sign-in',
  attributes: {
    content: 'Sign in as Ada',
    plovistaAction: {
      action: 'MULTIPLE_ACTIONS',
      params: { actions: [{ action: 'DEMO_SIGN_IN' }, ...wayOn] },
    },
    ___excludeParsing: ['plovistaAction'],
    baseSize: true,
    fontColor: ink,
    wholeContainerStyle: {
      marginHorizontal: 24,
      marginBottom: 24,
      borderRadius: 40,
      borderColor: ink,
      backgroundColor: '#FFFFFF',
    },
  },
});

/** Lets whoever tries the app out in with one tap, whoever describes the pages where shoppers come in. */
export function registerDemoSignIn(): void {
  // This page goes by itself once somebody has signed in.
  addBlocksToPage('Onboarding', [signIn()], { area: 'stickyFooter', at: 0 });

  const oneTap = signIn({ action: 'GO_TO_HOME' }, { action: 'OPEN_HOME', params: { replacePage: true } });
  addFilter('inapp-page-data-response', 'demo', (page, { pageId }) => {
    if (pageId !== 'LoginOptions') return page;
    const hasLayout = page.blocks?.some(({ clientId }) => clientId === 'login-layout');
    return hasLayout
      ? insertBlocks(page, [oneTap, emailCode], { inside: 'login-layout', at: 0 })
      : insertBlocks(page, [oneTap]);
  });
}
