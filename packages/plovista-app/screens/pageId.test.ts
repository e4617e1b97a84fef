import { choosePageId, type PageChoice } from './pageId';

const openPage = (record: object) => ({ action: 'OPEN_INAPP_PAGE', ...record });

test.each<[string, PageChoice]>([
  ['home', {}],
  ['DrawerMenu', { drawerContent: true }],
  ['cart', { action: openPage({ params: { value: 'cart' } }) }],
  ['home', { action: { action: 'OPEN_HOME', params: { value: 'cart' } } }],
  ['search', { action: openPage({ params: { value: 'cart', pageId: 'search' }, pageId: 'list' }) }],
  ['list', { action: openPage({ params: { value: 'cart' }, pageId: 'list' }) }],
  ['fixed', { fixedPageId: 'fixed', action: openPage({ pageId: 'list' }) }],
  ['route', { routePageId: 'route', fixedPageId: 'fixed', action: openPage({ pageId: 'list' }) }],
])('%s for %j', (pageId, choice) => expect(choosePageId(choice)).toBe(pageId));
