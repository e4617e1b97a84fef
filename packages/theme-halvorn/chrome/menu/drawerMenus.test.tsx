/*
 * Runs both drawer menus over the same items and checks the rows shown, the actions dispatched and
 * the collections told. Fake timers stand in for the shopper's pauses, because the menu with
 * levels ignores taps just after a change of level and guards its entries against repeated ones.
 */
import { renderBlock } from '@plovista/app/testing/page';
import { onEvent } from '@plovista/core/hooks/events';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { HvnCollapsibleDrawerMenu } from './HvnCollapsibleDrawerMenu';
import { HvnDrawerMenu } from './HvnDrawerMenu';

const told: unknown[] = [];
// Subscribed once for all tests, so `told` is emptied in place before each of them.
onEvent('drawerCategoryClick', ({ title }) => told.push(title));

const collection = (title: string, more?: object) => ({
  title,
  action: { type: 'OPEN_COLLECTION', params: { id: '7', title: 'Old name' } },
  ...more,
});

/**
 * The entries differ in what lies below them: a heading with a child, two nested levels, an empty
 * list, and no list with or without an action.
 */
const items = [
  { title: 'Wardrobe', type: 'title', nodes: [collection('Hidden')] },
  { title: 'Shirts', nodes: [{ title: 'By cloth', nodes: [collection('Linen')] }] },
  collection('Sale', { nodes: [] }),
  { title: 'Start', action: { type: 'OPEN_IN_APP_PAGE', params: { id: 'home' } } },
  { title: 'Soon' },
];

const close = { action: 'TOGGLE_DRAWER' };
/**
 * The entry's own title replaces 'Old name' in the params and is added as the label.
 */
const opened = (title: string) => ({ type: 'OPEN_COLLECTION', params: { id: '7', title, label: title } });
const home = { action: 'OPEN_HOME', params: { replacePage: true } };

const shown = () => screen.getAllByTestId('block-title').map(({ props }) => props.children);
const press = (title: string) => fireEvent.press(screen.getByText(title));
const wait = (time: number) => act(() => jest.advanceTimersByTime(time));
/**
 * Two seconds are well past the 300 ms in which a new level takes no taps.
 */
const pressLater = (title: string) => {
  wait(2000);
  press(title);
};

beforeEach(() => {
  jest.useFakeTimers();
  told.length = 0;
});
afterEach(() => jest.useRealTimers());

test('the menu goes down level by level and back, and starts at the top after a choice', () => {
  // The null entry has to be dropped, as the expected titles come from `items` alone.
  const { dispatched } = renderBlock(HvnDrawerMenu, { attributes: { items: [null, ...items] } });
  const top = items.map(({ title }) => title);
  press('Wardrobe');
  press('Shirts');
  pressLater('By cloth');
  expect(shown()).toEqual(['Linen']);
  for (const name of ['Back: By cloth', 'Back: Shirts']) {
    wait(300);
    fireEvent.press(screen.getByRole('button', { name }));
  }
  expect(shown()).toEqual(top);
  expect(dispatched).toEqual([]);

  pressLater('Shirts');
  pressLater('By cloth');
  pressLater('Linen');
  expect(shown()).toEqual(top);
  for (const title of ['Sale', 'Start', 'Soon']) pressLater(title);
  // Linen, Sale and Start each give their action and then the closing of the drawer; Soon has no
  // action and just closes it, which makes seven.
  expect(dispatched).toEqual([opened('Linen'), close, opened('Sale'), close, home, close, close]);
  // Sale isn't told, because this menu tells just entries without `nodes`, and an empty list is
  // still a list.
  expect(told).toEqual(['Linen']);
});

test('a second tap neither runs an entry again nor falls on the next level', () => {
  const { dispatched } = renderBlock(HvnDrawerMenu, { attributes: { items } });
  press('Start');
  wait(1000);
  press('Start');
  expect(dispatched).toEqual([home, close]);
  pressLater('Shirts');
  // A tap 200 ms after the change of level is lost; 100 ms more complete the 300, and the next tap
  // counts.
  wait(200);
  press('By cloth');
  expect(shown()).toEqual(['By cloth']);
  wait(100);
  press('By cloth');
  expect(shown()).toEqual(['Linen']);
});

test('the menu that unfolds shows one level below its entries', () => {
  const { dispatched } = renderBlock(HvnCollapsibleDrawerMenu, { attributes: { items } });
  press('Wardrobe');
  press('Hidden');
  press('Shirts');
  // Folding needs no pause, since a row that unfolds isn't guarded against quick presses.
  press('Shirts');
  expect(screen.queryByText('By cloth')).toBeNull();
  press('Shirts');
  expect(dispatched).toEqual([]);
  // This entry has nodes but no action, and its nodes aren't shown here, so choosing it just
  // closes the drawer.
  press('By cloth');
  press('Sale');
  expect(dispatched).toEqual([close, opened('Sale'), close]);
  expect(told).toEqual(['Sale']);
  expect(screen.getByText('By cloth')).toBeVisible();
});
