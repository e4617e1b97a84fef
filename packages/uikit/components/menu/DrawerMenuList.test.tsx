import { renderBlock } from '@plovista/app/testing/page';
import { analytics } from '@plovista/core/analytics/analytics';
import { KitTheme } from '@plovista/ui/testing/KitTheme';
import { fireEvent, screen } from '@testing-library/react-native';
import { DrawerMenuList } from './DrawerMenuList';

const track = jest.spyOn(analytics, 'track').mockImplementation();

const press = (title: string) => fireEvent.press(screen.getByText(title));

test('a level and a page are called what their action says, and only content is told of', () => {
  const care = {
    title: 'Care',
    action: { type: 'OPEN_INAPP_PAGE', params: { id: 'care', title: 'Of linen' } },
  };
  const home = { title: 'Start', action: { type: 'OPEN_IN_APP_PAGE', params: { id: 'home' } } };
  const help = { title: 'Help', action: { title: 'We help' }, nodes: [care, home] };
  const { dispatched } = renderBlock(DrawerMenuList, { attributes: { items: [help] }, wrapper: KitTheme });

  press('Help');
  expect(screen.getByRole('button', { name: 'Back: We help' })).toBeOnTheScreen();
  press('Care');
  const action = { type: 'OPEN_INAPP_PAGE', params: { id: 'care', title: 'Of linen', label: 'Of linen' } };
  expect(track.mock.calls).toEqual([
    ['select_menu_content', { content_type: 'page', content_id: 'care', title: 'Of linen' }, { action }],
  ]);

  press('Help');
  press('Start');
  const close = { action: 'TOGGLE_DRAWER' };
  expect(dispatched).toEqual([action, close, { action: 'OPEN_HOME', params: { replacePage: true } }, close]);
  expect(track).toHaveBeenCalledTimes(1);
});
