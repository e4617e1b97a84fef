/*
 * Renders `PlovistaText` inside the kit's theme and checks the words it shows, the colour it picks
 * and what its links open.
 */
import { translations } from '@plovista/app/theme/translations';
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Linking, Text } from 'react-native';
import { KitTheme } from '../../testing/KitTheme';
import { PlovistaText, type PlovistaTextProps } from './PlovistaText';

// The second entry is a trap: a label with its value must show as written, although the shop has
// words for exactly that text.
translations.addResourceBundle('en', 'translation', { 'Add to bag': 'Pop it in', 'Size: 40': 'Wrong' });

// In the last row the text finds its translation despite the blanks around it, one blank still
// parts it from the element after it, and the number shows as text.
test.each<[string, ReactNode, string]>([
  ['a text the shop has words for', 'Add to bag', 'Pop it in'],
  ['character codes', 'Fish &amp; chips &#x2713;', 'Fish & chips ✓'],
  ['a label with its value', 'Size: 40', 'Size: 40'],
  ['no tags', 'In &lt;b&gt;linen&lt;/b&gt;', 'In linen'],
  ['a sign that opens no tag', 'Chest < 40', 'Chest < 40'],
  ['a list', [' Add to bag ', <Text key="1">now</Text>, 'or  ', 3], 'Pop it in nowor 3'],
])('shows %s', (_, content, shown) => {
  render(<PlovistaText testId="text">{content}</PlovistaText>, { wrapper: KitTheme });
  expect(screen.getByTestId('text')).toHaveTextContent(shown);
});

test('keeps tags that are meant to be read', () => {
  render(<PlovistaText striptags={false}>{'In &lt;b&gt;linen&lt;/b&gt;'}</PlovistaText>, {
    wrapper: KitTheme,
  });
  expect(screen.getByText('In <b>linen</b>')).toBeVisible();
});

// Every plain object inherits `constructor`, so a careless palette lookup would find something
// there; the text must fall back to the dark colour instead. The last row has `fontColor` win over
// `status`.
test.each<[PlovistaTextProps, string]>([
  [{}, '#1B1B1B'],
  [{ status: 'success' }, '#2FA478'],
  [{ status: 'constructor' }, '#1B1B1B'],
  [{ status: 'success', fontColor: 'teal' }, 'teal'],
])('%j gives the colour %s', (props, color) => {
  render(<PlovistaText {...props}>Linen</PlovistaText>, { wrapper: KitTheme });
  expect(screen.getByText('Linen')).toHaveStyle({ color });
});

test('a link in HTML opens outside the app, unless it would run something', () => {
  jest.spyOn(console, 'error').mockImplementation();
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  render(
    <PlovistaText html>
      {'<a href="https://halvorn.example/care">Care</a> <a href="javascript:alert(1)">Prize</a>'}
    </PlovistaText>,
    { wrapper: KitTheme },
  );
  fireEvent.press(screen.getByText('Prize'));
  fireEvent.press(screen.getByText('Care'));
  // Comparing the whole list of calls also proves that the press on "Prize", which came first,
  // opened nothing.
  expect(open.mock.calls).toEqual([['https://halvorn.example/care']]);
});
