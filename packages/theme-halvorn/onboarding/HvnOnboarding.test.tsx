/*
 * Draws the block with skippable set and presses its button; getByRole throws when it finds a
 * second one, so no way to skip may appear.
 */
import { renderBlock } from '@plovista/app/testing/page';
import { fireEvent, screen } from '@testing-library/react-native';
import { HvnOnboarding } from './HvnOnboarding';

test('the login is the only way on', () => {
  const plovistaAction = { action: 'OPEN_INAPP_PAGE', pageId: 'LoginOptions' };
  const { dispatched } = renderBlock(HvnOnboarding, { attributes: { skippable: true, plovistaAction } });
  fireEvent.press(screen.getByRole('button'));
  expect(dispatched).toEqual([plovistaAction]);
});
