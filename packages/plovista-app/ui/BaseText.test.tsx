/*
 * Checks how page texts reach the screen: translated by their own wording, stripped of tags on
 * request, and cut to the window's width. The language tests work on the app's one translation
 * set, and the last test changes the window's size under a mounted text.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { translations } from '../theme/translations';
import { BaseText, cutText } from './BaseText';

test('texts show in the language of the shopper, and as they are where nothing translates them', async () => {
  // The key holds a colon, which would split it if namespaces were read from keys.
  translations.addResourceBundle('fr', 'translation', { 'Fabric: linen': 'Tissu : lin' });
  render(
    <>
      <BaseText>Search Product</BaseText>
      <BaseText>Fabric: linen</BaseText>
      <BaseText>Care: dry clean. Cool iron.</BaseText>
      <BaseText>{'$t(Search Product) {{user}}'}</BaseText>
    </>,
  );
  expect(screen.getByText('Search')).toBeVisible();
  expect(screen.getByText('Fabric: linen')).toBeVisible();
  expect(screen.getByText('Care: dry clean. Cool iron.')).toBeVisible();
  // Text that looks like the library's own reference and placeholder syntax has to come through
  // untouched.
  expect(screen.getByText('$t(Search Product) {{user}}')).toBeVisible();

  await act(async () => void (await translations.changeLanguage('fr')));
  expect(screen.getByText('Tissu : lin')).toBeVisible();
  // The set is shared by the whole module, so later tests would otherwise draw in French.
  await act(async () => void (await translations.changeLanguage('en')));
});

test('tags are taken out on request, and only tags', () => {
  render(
    <>
      <BaseText striptags>{'<b title="a > b">Linen</b> for 1 < 2 metres'}</BaseText>
      <BaseText>{'<b>Wool</b>'}</BaseText>
    </>,
  );
  expect(screen.getByText('Linen for 1 < 2 metres')).toBeVisible();
  expect(screen.getByText('<b>Wool</b>')).toBeVisible();
});

// 390 / 16 is 24.4, so 24 characters stay and the dots come on top; a text of exactly 24 is left
// whole. At 844 there is room for 52.
test.each([
  [390, 'A title of thirty characters..', 'A title of thirty charac...'],
  [844, 'A title of thirty characters..', 'A title of thirty characters..'],
  [390, 'Twenty-four characters..', 'Twenty-four characters..'],
])('in a window %i wide, "%s" is cut to what sixteen points a character leave', (width, text, shown) => {
  expect(cutText(text, width, 16)).toBe(shown);
});

test('a cut text follows the window', () => {
  const title = 'Linen from our own mill. '.repeat(8);
  render(<BaseText charactersPerScreenWidth={16}>{title}</BaseText>);
  const { width, height, ...rest } = Dimensions.get('window');
  expect(screen.getByText(cutText(title, width, 16))).toBeVisible();
  // 320 / 16 leaves 20 characters; the text redraws without new props.
  act(() => Dimensions.set({ window: { ...rest, width: 320, height } }));
  expect(screen.getByText(cutText(title, 320, 16))).toBeVisible();
});
