import { renderBlock } from '@plovista/app/testing/page';
import { webPage } from '@plovista/platform/testing/webView';
import { KitTheme } from '@plovista/ui/testing/KitTheme';
import { screen } from '@testing-library/react-native';
import { PostCard } from './PostCard';
import { PostDetail } from './PostDetail';

test.each([
  ['url', { uri: 'https://shop.example/care' }],
  ['text', { html: expect.stringMatching(/<p>Brush it<\/p>$/) }],
])('an article that comes as %s is as high as it is long', (source_type, source) => {
  const content = { source: { source_type, url: 'https://shop.example/care', html: '<p>Brush it</p>' } };
  renderBlock(PostDetail, { wrapper: KitTheme, attributes: { data: { title: 'Care', content } } });
  // Who wrote it stands above an article, or nothing does.
  expect(screen.queryByText('Care')).toBeNull();
  expect(webPage.props.source).toEqual(source);
  const hasHeight = (height: number) => JSON.stringify(screen.toJSON()).includes(`"height":${height}`);
  expect(hasHeight(3000)).toBe(true);
  webPage.say('640');
  expect([hasHeight(3000), hasHeight(640)]).toEqual([false, true]);
});

test('an article tells who wrote it, unless its page has other facts', () => {
  const draw = (more: object) =>
    renderBlock(PostCard, { wrapper: KitTheme, attributes: { authorName: 'Asha Rao', ...more } });
  const { unmount } = draw({});
  expect(screen.getByText('Asha Rao')).toBeOnTheScreen();
  unmount();
  draw({ meta: [{ title: 'Five minutes' }] });
  expect(screen.queryByText('Asha Rao')).toBeNull();
});
