/*
 * Activates the plug-in with its switch off and then on, runs an account page through the filter,
 * and evaluates the inserted entry's templates for different users. One entry serves all of them,
 * which shows that the token is looked up at evaluation and not at activation.
 */
import { applyFilters } from '@plovista/core/hooks/bus';
import { parse } from '@plovista/core/template/parse';
import { loyaltyLion } from './loyaltyLion';

const open = (...ids: string[]) =>
  applyFilters(
    'inapp-page-data-response',
    { blocks: ids.map((clientId) => ({ name: 'entry', clientId })) },
    { pageId: 'MyAccount' },
  ).blocks ?? [];

test('the rewards are those of whoever is logged in by now, and nobody has any without', () => {
  // "0" is a truthy string, so a plain truth test would insert the entry here.
  loyaltyLion.activate({ id: loyaltyLion.id, settings: { enable_auto_inject_widgets: '0' } });
  expect(open('a')).toHaveLength(1);
  loyaltyLion.activate({ id: loyaltyLion.id, settings: { enable_auto_inject_widgets: '1' } });
  const [, entry] = open('a', 'my-account-menu-orders', 'b');
  // Without the orders entry to stand before, the position -1 applies: next to last.
  expect(open('a', 'b').map(({ clientId }) => clientId)).toEqual(['a', entry?.clientId, 'b']);

  const shown = (user: object) =>
    JSON.stringify(parse({ template: entry?.attributes, data: { appStorageState: { user } } }));
  // A bare "+" in a query would be read as a space, hence %2B.
  expect(shown({ accessToken: 'a+b' })).toContain('redirect=true&accessToken=a%2Bb&from_mobile_app=1');
  expect(shown({ accessToken: 'c' })).toContain('accessToken=c&');
  expect(shown({})).toContain('"__display":false');
});
