import { dispatched } from '@plovista/app/testing/actions';
import { registerViews, renderBlock, renderPage } from '@plovista/app/testing/page';
import { translations } from '@plovista/app/theme/translations';
import type { BlockView } from '@plovista/core/types';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Card } from './card/Card';
import { ratingColor, titleLines } from './card/cardRules';
import { ExpandableTextBlock } from './ExpandableTextBlock';
import { FeatureCard } from './FeatureCard';
import { ImageBlock } from './ImageBlock';
import { imageSize } from './imageSize';
import { wholeNumber } from './pageNumbers';
import { RichText } from './RichText';
import { TextBlock } from './TextBlock';
import { TextNotice } from './TextNotice';
import { UiText } from './UiText';

const plovistaAction = { action: 'OPEN_JACKET', title: 'The jacket' };

test.each<[string, BlockView, object]>([
  ['a text', UiText, { content: '' }],
  ['a text of a number', UiText, { content: 0 }],
  ['a text of a list', UiText, { content: [] }],
  ['a rich text', RichText, { text: '', plovistaAction }],
  ['a text block', TextBlock, { blockTitle: 'Care', content: '' }],
  ['a notice', TextNotice, { message: '' }],
  ['an image', ImageBlock, { uri: '', plovistaAction }],
])('%s without content draws nothing', (_, View, attributes) => {
  renderBlock(View, { attributes });
  expect(screen.queryByText(/./)).toBeNull();
  expect(screen.queryByRole('button')).toBeNull();
});

test('a text shows the text "0" and the entries of a list', () => {
  registerViews({ 'test/text': UiText });
  const text = (content: unknown) => ({ name: 'test/text', attributes: { content } });
  renderPage([text('0'), text(['Wool', 'Linen'])]);
  expect(screen.getByText('0')).toBeOnTheScreen();
  expect(screen.getByText('Wool Linen')).toBeOnTheScreen();
});

test('each entry of a list is translated', async () => {
  translations.addResourceBundle('ar', 'translation', { Wool: 'صوف', Linen: 'كتان' });
  renderBlock(UiText, { attributes: { content: ['Wool', 'Linen'], splitOnRtlString: ' ' } });
  await act(async () => void (await translations.changeLanguage('ar')));
  expect(screen.getByText('صوف كتان')).toBeOnTheScreen();
  await act(async () => void (await translations.changeLanguage('en')));
});

test('only a right-to-left layout splits a text', async () => {
  renderBlock(UiText, { attributes: { content: 'SKU - 123', splitOnRtlString: ' - ' } });
  expect(screen.getByText('SKU - 123')).toBeOnTheScreen();
  await act(async () => void (await translations.changeLanguage('ar')));
  expect(screen.getByText('SKU 123')).toBeOnTheScreen();
  await act(async () => void (await translations.changeLanguage('en')));
});

test.each<[string, BlockView, object]>([
  ['a rich text', RichText, { text: 'The jacket' }],
  ['an image', ImageBlock, { uri: 'https://shop.example/jacket.svg?v=2' }],
  ['a feature', FeatureCard, { title: 'The jacket' }],
  ['a card', Card, { title: 'The jacket' }],
])('%s is a button only with an action, which it runs', (_, View, attributes) => {
  renderBlock(View, { attributes });
  expect(screen.queryByRole('button')).toBeNull();
  renderBlock(View, { attributes: { ...attributes, plovistaAction } });
  fireEvent.press(screen.getByRole('button', { name: 'The jacket' }));
  expect(dispatched).toEqual([plovistaAction]);
});

test('numbers that pages write as texts count as numbers', () => {
  expect([30, '30px', 'abc', undefined].map(wholeNumber)).toEqual([30, 30, 0, 0]);
});

test.each([
  [{}, { width: 100, height: 100 }],
  [
    { width: '50%', height: '80' },
    { width: '50%', height: 80 },
  ],
  [{ width: 50, aspectRatio: '1.5' }, { aspectRatio: 1.5 }],
  [{ aspectRatio: 'abc' }, {}],
])('an image with %j takes %j', (attributes, size) => expect(imageSize(attributes)).toEqual(size));

test('a section that can be folded starts closed and shows its text whole', () => {
  const attributes = { blockTitle: 'Care', content: 'Wash <b>cold</b>', expandable: '1' };
  renderBlock(ExpandableTextBlock, { attributes });
  expect(screen.queryByText(/cold/)).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Care' }));
  expect(screen.getByText('Wash cold')).toBeOnTheScreen();
});

test('the colour of a review goes by its stars', () => {
  expect([5, '3.5', '3.49', 2.5, '2.4'].map(ratingColor)).toEqual([
    '#2FA478',
    '#2FA478',
    '#FFC829',
    '#FFC829',
    '#1B1B1B',
  ]);
});

test('a title keeps to two lines, that of a small card to one unless the page lets it run', () => {
  expect(titleLines({})).toBe(2);
  expect(titleLines({ type: 'type-2' })).toBe(1);
  expect(titleLines({ type: 'type-2', restrictLines: false })).toBeUndefined();
});

test('a card may be headed by a number', () => {
  renderBlock(Card, { attributes: { title: 38, postBlock: true } });
  expect(screen.getByText('38')).toBeOnTheScreen();
});

test('a card shows its facts, its message, and a letter where it has no picture', () => {
  const attributes = {
    title: 'élan',
    postBlock: true,
    desc: 'Only with an excerpt',
    meta: [{ title: 'Wool' }, { title: '3 weeks' }, { title: 'By hand' }, { title: 'Mill Lane' }],
    message: { title: 'Ready on Thursday' },
  };
  renderBlock(Card, { attributes });
  for (const text of ['Wool', 'Mill Lane', 'Ready on Thursday']) {
    expect(screen.getByText(text)).toBeOnTheScreen();
  }
  expect(screen.getByText('É', { includeHiddenElements: true })).toBeOnTheScreen();
  expect(screen.queryByText('Only with an excerpt')).toBeNull();
});
