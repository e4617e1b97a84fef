import { renderBlock } from '@plovista/app/testing/page';
import { analytics } from '@plovista/core/analytics/analytics';
import { fireEvent, screen } from '@testing-library/react-native';
import { MenuItem } from './MenuItem';

const track = jest.spyOn(analytics, 'track').mockImplementation();

const collection = (title: string, params?: object) => ({
  title,
  action: { type: 'OPEN_COLLECTION', params },
});

const items = [
  { title: 'Wardrobe', type: 'title' },
  {
    title: 'Shirts',
    nodes: [
      { title: 'By cloth', nodes: [collection('Linen', { id: '7', title: 'Old name' })] },
      { title: 'New' },
    ],
  },
  { title: 'Start', nodes: [], action: { type: 'OPEN_IN_APP_PAGE', params: { id: 'home' } } },
];

const press = (title: string) => fireEvent.press(screen.getByText(title));
const shown = () => screen.getAllByTestId('block-title').map(({ props }) => props.children);

const close = { action: 'TOGGLE_DRAWER' };

test('two levels down, back again, and down to what runs an action', () => {
  const { dispatched } = renderBlock(MenuItem, { attributes: { items } });
  const top = ['Wardrobe', 'Shirts', 'Start'];
  press('Wardrobe');
  press('Shirts');
  press('By cloth');
  expect(shown()).toEqual(['Linen']);
  fireEvent.press(screen.getByRole('button', { name: 'Back: By cloth' }));
  expect(shown()).toEqual(['By cloth', 'New']);
  fireEvent.press(screen.getByRole('button', { name: 'Back: Shirts' }));
  expect(shown()).toEqual(top);
  expect(dispatched).toEqual([]);

  press('Shirts');
  press('By cloth');
  press('Linen');
  const params = { id: '7', title: 'Linen', label: 'Linen' };
  expect(dispatched).toEqual([{ type: 'OPEN_COLLECTION', params }, close]);
  expect(track.mock.calls).toEqual([['drawerCategoryClick', { title: 'Linen', action: 'OPEN_COLLECTION' }]]);
  expect(shown()).toEqual(top);

  press('Start');
  press('Shirts');
  press('New');
  expect(dispatched.slice(2)).toEqual([{ action: 'OPEN_HOME', params: { replacePage: true } }, close, close]);
});

test.each([
  ['the data of its first block', { blocks: [{ title: 'Menu', data: items }] }, 'Wardrobe'],
  ['its blocks', { blocks: items }, 'Wardrobe'],
])('a menu as the shop serves it shows %s', (_, served, first) => {
  renderBlock(MenuItem, { attributes: { items: served } });
  expect(shown()[0]).toBe(first);
});
