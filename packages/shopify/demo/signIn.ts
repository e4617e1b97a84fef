import { addFilter } from '@plovista/core/hooks/bus';
import type { ActionRecord, BlockRecord, InAppPageRecord } from '@plovista/core/types';

const ink = '#1C2130';

const entry = (clientId: string, title: string, plovistaAction: ActionRecord): BlockRecord => ({
  name: 'plovista/actionbar',
  clientId: `demo-${clientId}`,
  attributes: {
    title,
    plovistaAction,
    ___excludeParsing: ['plovistaAction'],
    containerStyle: { backgroundColor: '#FFFFFF', borderRadius: 0 },
  },
});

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

const openPage = (pageId: string): ActionRecord => ({ action: 'OPEN_INAPP_PAGE', pageId });

/** A page that the app holds comes here each time it opens, so what was put in before gives way. */
const withOwn = (own: BlockRecord[], blocks: BlockRecord[] = []): BlockRecord[] => [
  ...own,
  ...blocks.filter(({ clientId }) => !own.some((block) => block.clientId === clientId)),
];

/** What the demo adds where shoppers come in, whoever describes these pages. */
const doors: Record<string, (page: InAppPageRecord) => void> = {
  // This page goes by itself once somebody has signed in.
  Onboarding(page) {
    page.stickyFooter = { ...page.stickyFooter, blocks: withOwn([signIn()], page.stickyFooter?.blocks) };
  },
  LoginOptions({ blocks }) {
    const layout = blocks?.find(({ clientId }) => clientId === 'login-layout');
    if (!layout) return;
    const waysIn = [
      signIn({ action: 'GO_TO_HOME' }, { action: 'OPEN_HOME', params: { replacePage: true } }),
      entry('phone-code', 'Log in with a code to your phone', openPage('PhoneLogin')),
      entry('email-code', 'Log in with a code to your e-mail', openPage('ZiveveEmailOtpRequest')),
    ];
    layout.innerBlocks = withOwn(waysIn, layout.innerBlocks);
  },
};

/** Lets whoever tries the app out in with one tap, or with a code. */
export function registerDemoSignIn(): void {
  addFilter('inapp-page-data-response', 'demo', (page: InAppPageRecord, { pageId }: { pageId: string }) => {
    if (Object.hasOwn(doors, pageId)) doors[pageId]?.(page);
    return page;
  });
  // The login plug-in brings no page for the code of a phone.
  addFilter('ziveve-phone-otp-verify', 'demo', () => 'PhoneCode');
}
