/*
 * Renders `DrawerMenu` in both layouts and checks which entries are shown, what is dispatched and
 * what is reported to analytics. The filter reads the variable `layout` whenever it is called, so
 * a test that depends on the layout sets it before rendering. The expected dispatches are in
 * order: first the entry's action, then the closing of the drawer.
 */
import { ErrorBlock } from '@plovista/app/blocks/ErrorBlock';
import { registerViews, renderBlock } from '@plovista/app/testing/page';
import { analytics } from '@plovista/core/analytics/analytics';
import { addFilter } from '@plovista/core/hooks/bus';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { DrawerMenu } from './DrawerMenu';

/**
 * One spy serves the whole file. `mockClear` forgets its calls before each test but leaves the
 * empty implementation in place.
 */
const track = jest.spyOn(analytics, 'track').mockImplementation();
let layout = 'type-1';
addFilter('nav-menu-type', 'test', () => layout);

/**
 * All collections share the id '7', so only their titles tell them apart in the expectations.
 */
const collection = (title: string, more?: object) => ({
  title,
  action: { type: 'OPEN_COLLECTION', params: { id: '7' } },
  ...more,
});

/**
 * One entry of each kind: a heading, one with both an action and children, one whose children are
 * its only purpose, one that leads nowhere, and one that leads home.
 */
const items = [
  { title: 'Wardrobe', type: 'title' },
  collection('Shirts', { nodes: [{ title: 'By cloth', nodes: [collection('Linen')] }] }),
  { title: 'More', nodes: [collection('Socks')], action: { type: 'NO_ACTION' } },
  { title: 'Soon' },
  { title: 'Start', action: { type: 'OPEN_IN_APP_PAGE', params: { id: 'home' } } },
];

const close = { action: 'TOGGLE_DRAWER' };
/**
 * The entry itself only holds the id; its title is added on the way, as both `title` and `label`.
 */
const opened = (title: string) => ({
  type: 'OPEN_COLLECTION',
  params: { id: '7', title, label: title },
});
const report = (title: string) => ['drawerCategoryClick', { title, action: 'OPEN_COLLECTION' }];
/**
 * The press climbs from the text to the nearest ancestor that handles it. In the drill-down layout
 * that is the title, never the line, which is a sibling; in the unfolding one it is the line.
 */
const press = (title: string) => fireEvent.press(screen.getByText(title));
/**
 * Only top-level rows carry this id in the unfolding layout, so unfolded children don't appear in
 * the list.
 */
const shown = () => screen.getAllByTestId('block-title').map(({ props }) => props.children);
const top = items.map(({ title }) => title);

beforeEach(() => track.mockClear());

test('a title opens its entry, the line around it shows what is below, and leads back from any depth', () => {
  layout = 'type-1';
  const { dispatched } = renderBlock(DrawerMenu, { attributes: { items } });
  press('Wardrobe');
  press('Soon');
  expect(dispatched).toEqual([]);
  press('Shirts');
  expect(dispatched).toEqual([opened('Shirts'), close]);
  expect(track).not.toHaveBeenCalled();

  // The line around 'Shirts' can be found by its role because it leads elsewhere than the title.
  fireEvent.press(screen.getByRole('button', { name: 'More: Shirts' }));
  press('By cloth');
  expect(shown()).toEqual(['Linen']);
  fireEvent.press(screen.getByRole('button', { name: 'Back: By cloth' }));
  fireEvent.press(screen.getByRole('button', { name: 'Back: Shirts' }));
  expect(shown()).toEqual(top);
  expect(screen.queryByRole('button', { name: /^Back/ })).toBeNull();

  press('More');
  // Title and line of 'Socks' do the same, so the line is hidden from accessibility and has to be
  // asked for expressly.
  const [line] = screen.getAllByLabelText('More: Socks', { includeHiddenElements: true });
  if (line) fireEvent.press(line);
  expect(track.mock.calls).toEqual([report('Socks')]);
  // Opening 'Socks' has put the menu back to its top level, which is why 'Start' can be pressed
  // without going back.
  press('Start');
  const home = { action: 'OPEN_HOME', params: { replacePage: true } };
  // The first two dispatches belong to 'Shirts' and were checked above.
  expect(dispatched.slice(2)).toEqual([opened('Socks'), close, home, close]);
  expect(shown()).toEqual(top);
});

test('the menu that unfolds shows each shopper their own entries, and one level below them', () => {
  layout = 'collapsible';
  const forSome = [
    { title: 'Log in', hideFor: 'user' },
    { title: 'Log out', hideFor: 'guest' },
  ];
  const { dispatched } = renderBlock(DrawerMenu, { attributes: { items: [...items, ...forSome] } });
  expect(shown()).toEqual([...top, 'Log in']);
  // Logging in changes the entries of the menu already on the screen, without rendering it anew.
  act(() => appStorageApi().setState({ user: { accessToken: 'ada' } }));
  expect(shown()).toEqual([...top, 'Log out']);

  press('More');
  press('Socks');
  expect(dispatched).toEqual([opened('Socks'), close]);
  expect(track.mock.calls).toEqual([report('Socks')]);
  // The row was still unfolded after its child was opened, so this press folds it.
  press('More');
  expect(screen.queryByText('Socks')).toBeNull();
});

test('a menu that could not be loaded says so, and is asked for once more', () => {
  registerViews({ 'plovista/error-block': ErrorBlock });
  const { page } = renderBlock(DrawerMenu, { pageState: { blockDataError: new Error('No answer') } });
  press('RETRY');
  // The value is the time of the press, so only its type can be checked.
  expect(page().refreshInAppPage).toEqual(expect.any(Number));
});
