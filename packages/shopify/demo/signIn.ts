import { addFilter } from '@plovista/core/hooks/bus';
import type { ActionRecord, BlockRecord, InAppPageRecord } from '@plovista/core/types';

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
  LoginOptions(page) {
    const oneTap = signIn({ action: 'GO_TO_HOME' }, { action: 'OPEN_HOME', params: { replacePage: true } });
    const layout = page.blocks?.find(({ clientId }) => clientId === 'login-layout');
    if (layout) layout.innerBlocks = withOwn([oneTap, emailCode], layout.innerBlocks);
    else if (!page.blocks?.some(({ clientId }) => clientId === oneTap.clientId)) page.blocks?.push(oneTap);
  },
};

/** Lets whoever tries the app out in with one tap. */
export function registerDemoSignIn(): void {
  addFilter('inapp-page-data-response', 'demo', (page: InAppPageRecord, { pageId }: { pageId: string }) => {
    if (Object.hasOwn(doors, pageId)) doors[pageId]?.(page);
    return page;
  });
}
