import { applyFilters } from '@plovista/core/hooks/bus';
import type { InAppPageRecord } from '@plovista/core/types';
import { registerDemoSignIn } from './signIn';

const own = { name: 'own', clientId: 'own' };

test.each<[string, InAppPageRecord, (page: InAppPageRecord) => (string | undefined)[] | undefined]>([
  [
    'Onboarding',
    { blocks: [], stickyFooter: { blocks: [own] } },
    ({ stickyFooter }) => stickyFooter?.blocks?.map(({ clientId }) => clientId),
  ],
  [
    'LoginOptions',
    { blocks: [{ name: 'plovista/layout', clientId: 'login-layout', innerBlocks: [own] }] },
    ({ blocks }) => blocks?.[0]?.innerBlocks?.map(({ clientId }) => clientId),
  ],
  ['LoginOptions', { blocks: [own] }, ({ blocks }) => blocks?.map(({ clientId }) => clientId)],
])('%s gets the one-tap sign-in once, and keeps its own', (pageId, page, idsIn) => {
  registerDemoSignIn();
  const ids = idsIn(applyFilters('inapp-page-data-response', page, { pageId }));
  expect(ids?.filter((id) => id === 'demo-sign-in')).toHaveLength(1);
  expect(ids).toContain('own');
});
