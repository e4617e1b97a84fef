import { renderBlock } from '@plovista/app/testing/page';
import { analytics } from '@plovista/core/analytics/analytics';
import { KitTheme } from '@plovista/ui/testing/KitTheme';
import { fireEvent, screen } from '@testing-library/react-native';
import { AnySwiper } from './AnySwiper';
import { NewSwiper } from './NewSwiper';
import { slideHeight } from './slideHeight';

const track = jest.spyOn(analytics, 'track').mockImplementation();

const uris = ['one', 'two', 'three'].map((name) => ({
  uri: `https://halvorn.example/${name}.png`,
  title: name,
}));
const tap = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

test('a tapped banner is told of, and leads on', () => {
  const plovistaAction = { action: 'OPEN_CART', title: 'Bag' };
  const about = { attributes: { __plovista_analytics: { blockLabel: 'Sale', resourceId: 7 } } };
  const { dispatched } = renderBlock(AnySwiper, {
    wrapper: KitTheme,
    attributes: {
      imageList: [
        { ...uris[0], ...about, id: 1, plovistaAction },
        { ...uris[1], ...about, plovistaAction },
        uris[2],
      ],
      __plovista_analytics_parent_id: 'top',
    },
  });
  for (const name of ['one', 'two']) tap(name);
  expect(dispatched).toEqual([plovistaAction, plovistaAction]);
  const click = {
    blockType: 'plovista_banner',
    blockLabel: 'Sale',
    parentId: 'top',
    resourceUrl: uris[0]?.uri,
  };
  expect(track.mock.calls[0]?.slice(0, 2)).toMatchObject([
    'plovista_block_click',
    { ...click, resourceId: 7 },
  ]);
  expect(track.mock.calls[1]?.[1]).not.toHaveProperty('resourceId');
});

test('a tapped picture of a product says which one it is', () => {
  const plovistaAction = { action: 'OPEN_INAPP_PAGE', params: { pageId: 'zoom' } };
  const attributes = { imageList: uris, plovistaAction, index: '2' };
  const { dispatched } = renderBlock(NewSwiper, { wrapper: KitTheme, attributes });
  expect(screen.getByLabelText('2 / 3')).toBeOnTheScreen();
  tap('two');
  expect(dispatched).toEqual([{ ...plovistaAction, params: { pageId: 'zoom', indexImage: 1 } }]);
});

test.each([
  ['its own shape', { dimensions: { width: 1000, height: 500 } }, { customImageHeight: '250' }, 200],
  ['what the page says', {}, { customImageHeight: '250' }, 250],
  ['the usual, for a size that is none', {}, { customImageHeight: 'auto' }, 200],
  ['the usual on a tablet', { dimensions: { width: 0, height: 5 } }, { isWide: true }, 300],
])('a banner is as high as %s', (_, picture, room, height) =>
  expect(slideHeight(picture, { width: 400, isWide: false, ...room })).toBe(height),
);
