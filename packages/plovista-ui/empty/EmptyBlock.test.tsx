import { renderBlock } from '@plovista/app/testing/page';
import { fireEvent, screen } from '@testing-library/react-native';
import { EmptyBlock } from './EmptyBlock';

test.each([
  ['an empty bag', 'empty-cart', 'stack', true],
  ['an empty bag in a tab', 'empty-cart', 'tab', false],
  ['a missing page', 'not-found', 'stack', false],
])('%s leads back where there is a way back', (_, type, navigator, leadsBack) => {
  const { dispatched } = renderBlock(EmptyBlock, {
    attributes: { type, title: 'Nothing here', buttonText: 'Go Back' },
    navigation: { getState: () => ({ type: navigator }) },
  });
  expect(screen.getByText('Nothing here')).toBeOnTheScreen();
  const button = screen.queryByText('Go Back');
  if (button) fireEvent.press(button);
  expect(dispatched).toEqual(leadsBack ? [{ action: 'GO_BACK' }] : []);
});
