/*
 * Checks two utility blocks by the actions they dispatch. The language chooser is pressed and its
 * marked row compared, while the login checker is merely mounted, as it acts in an effect and
 * draws nothing.
 */
import { renderBlock } from '@plovista/app/testing/page';
import { fireEvent, screen } from '@testing-library/react-native';
import { AccessTokenChecker } from './AccessTokenChecker';
import { LanguageChooser } from './LanguageChooser';

test('the mark follows what is pressed, and each press asks for the language', () => {
  const items = [
    { id: 'en', name: 'English' },
    { id: 'ar', name: 'Arabic' },
  ];
  // Filled in from `blockData` when the block renders, so the chooser gets the list and "en".
  const attributes = { items: '{{blockItem.items}}', selectedItem: '{{blockItem.language}}' };
  const { dispatched } = renderBlock(LanguageChooser, { attributes, blockData: { items, language: 'en' } });
  // Comparing whole arrays also proves that no second language is marked.
  const seeMarked = (name: string) => {
    expect(screen.getAllByRole('radio', { checked: true })).toEqual([screen.getByRole('radio', { name })]);
  };
  seeMarked('English');
  fireEvent.press(screen.getByText('Arabic'));
  fireEvent.press(screen.getByText('Arabic'));
  seeMarked('Arabic');
  const choice = { action: 'SET_LANGUAGE', params: { language: 'ar' } };
  // `selectedItem` stays "en", so the mark comes from the chooser's own state. Pressing the marked
  // language again still dispatches.
  expect(dispatched).toEqual([choice, choice]);
});

test.each([
  [{ accessToken: 'ada' }, [{ action: 'CHECK_LOGIN_EXPIRED', checkCurrentStatus: true }]],
  [{}, []],
  [null, []],
])('the login of %j is checked as it ought to be', (user, expected) => {
  expect(renderBlock(AccessTokenChecker, { attributes: { user } }).dispatched).toEqual(expected);
});
