import { actionAtHome, actionOnPage, isActive, readPlace, standsFor } from './tabRules';

const on = (pageId?: string) => ({ params: { action: { action: 'OPEN_INAPP_PAGE', pageId } } });
const homeRoute = { state: { type: 'drawer' } };
const atHome = readPlace({ routes: [homeRoute] });
const onPage = (pageId: string) => readPlace({ routes: [homeRoute, on('other'), on(pageId)] });

const tab = <Attributes extends object>(attributes: Attributes) => ({ tabName: 'tab', ...attributes });
const home = tab({ pageId: 'aRryZlhDJX' });
const stores = tab({ pageId: 'OurStore' });
const menu = tab({ plovistaAction: { action: 'OPEN_DRAWER' } });
const bag = tab({ iconName: 'cart', pageId: 'home', plovistaAction: { action: 'OPEN_SEARCH' } });
const sale = tab({ pageId: 'home', plovistaAction: { action: 'OPEN_COLLECTION', collectionId: '1' } });
const open = (pageId: string) => ({ action: 'OPEN_INAPP_PAGE', pageId });

test.each([
  ['home', home, atHome, undefined],
  ['home', home, onPage('OurStore'), { action: 'RESET' }],
  ['a page', stores, atHome, open('OurStore')],
  ['the page on top', stores, onPage('OurStore'), undefined],
  ['the menu', menu, atHome, { action: 'TOGGLE_DRAWER' }],
  ['the menu', menu, onPage('OurStore'), open('DrawerMenu')],
  ['the menu on top', menu, onPage('DrawerMenu'), undefined],
  ['the bag, whatever else it says,', bag, atHome, { action: 'OPEN_CART' }],
  ['an action', sale, atHome, sale.plovistaAction],
  ['nothing', tab({ plovistaAction: {} }), atHome, undefined],
])('the home screen’s tab of %s does one thing', (_, pressed, place, action) => {
  expect(actionAtHome(pressed, place)).toEqual(action);
});

test.each([
  [home, { action: 'GO_TO_HOME' }],
  [stores, { ...open('OurStore'), params: { pageId: 'OurStore' } }],
  [menu, menu.plovistaAction],
  [bag, { action: 'OPEN_CART' }],
  [tab({}), undefined],
])('a tab below a page does one thing: %o', (pressed, action) => {
  expect(actionOnPage(pressed)).toEqual(action);
});

test('the tab of what shows is the active one, and a tab of no page never is', () => {
  const tabs = { home, stores, menu, bag: tab({ iconName: 'cart' }) };
  const active = (place: typeof atHome) =>
    Object.entries(tabs).flatMap(([name, one]) => (isActive(one, place) ? name : []));
  expect([atHome, onPage('OurStore'), onPage('DrawerMenu'), onPage('cloth')].map(active)).toEqual([
    ['home'],
    ['stores'],
    ['menu'],
    [],
  ]);
  expect([standsFor(stores, 'OurStore'), standsFor(tabs.bag, undefined)]).toEqual([true, false]);
});
