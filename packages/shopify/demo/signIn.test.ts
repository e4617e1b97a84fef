/*
 * Checks through the filter bus that the demo's sign-in button reaches a login page and no other.
 */
import { applyFilters } from '@plovista/core/hooks/bus';
import type { InAppPageRecord } from '@plovista/core/types';
import { registerDemoSignIn } from './signIn';

test('a login page gets the button once, however often it opens, and keeps its own footer', () => {
  registerDemoSignIn();
  const names = (page: InAppPageRecord) => page.stickyFooter?.blocks?.map(({ clientId }) => clientId);
  const held: InAppPageRecord = { blocks: [], stickyFooter: { blocks: [{ name: 'own', clientId: 'own' }] } };
  // The filter writes into the page it is given, so the same object goes through twice; `withOwn`
  // has to drop the earlier button.
  for (const _ of [1, 2]) applyFilters('inapp-page-data-response', held, { pageId: 'Onboarding' });
  expect(names(held)).toEqual(['own', 'demo-sign-in']);

  const other = applyFilters('inapp-page-data-response', { blocks: [] }, { pageId: 'home' });
  expect(names(other)).toBeUndefined();
});
