/*
 * Builds a page of examples for blocks that show pictures: banners, grids, strips, sliders and
 * pictures that came with the app. Two sets of tiles, three shirts and three scenes, are made
 * first and then handed to several blocks. Where a block needs the tiles slightly different, they
 * are copied, not changed.
 */
import { palette } from '../../../pictures/palette';
import { banner, block, note, openPage, screen, space, tile } from '../../build';
import type { Page } from '../../page';
import { example } from './example';

/**
 * `picture` comes from the desk and gives a `url` and a `meta` for a named drawing, with options
 * for its look or size.
 */
export const pictures: Page = ({ picture }) => {
  // One drawing in three variants; the first names no options and takes the defaults.
  const shirts = [
    tile(picture('shirt'), 'Oxford'),
    tile(picture('shirt', { weave: 'bengal', ground: 'sand' }), 'Bengal'),
    tile(picture('shirt', { weave: 'gingham', tone: 'terracotta', ground: 'mist' }), 'Gingham'),
  ];
  // Copies both the tile and its `attributes`, since a spread goes one level deep. Setting `text`
  // on the shared attributes would put the long caption into the other grids as well.
  const captioned = shirts.map((shirt) => ({
    ...shirt,
    attributes: { ...shirt.attributes, text: 'A caption that takes a second line when it is long' },
  }));
  // The first two open the visit page, while the third has no action. Two of them ask for 1600 by
  // 900, a shape of 16 to 9; the first keeps the default size.
  const scenes = [
    tile(picture('rooftops'), 'The town in the morning', openPage('visit', 'Visit us')),
    tile(
      picture('shopfront', { width: 1600, height: 900 }),
      'The shop in the evening',
      openPage('visit', 'Visit us'),
    ),
    tile(picture('tools', { width: 1600, height: 900 }), 'The workroom table'),
  ];
  // The strip gets its tiles under an item name of its own. Just the name is replaced, so `scenes`
  // stays fit for the sliders, but both sets still share their `attributes` objects.
  const strip = scenes.map((scene) => ({ ...scene, name: 'plovista/imagescroller-item' }));
  // Used with its `meta` where the size should be known beforehand, and by `url` alone in the
  // example whose height must come from the loaded picture.
  const swatches = picture('swatches');

  // Mind the types: the slider's `auto_swipe_delay` and `customImageHeight` are given as strings,
  // while the strip's `customBlockHeight` is a number. The captioned grid takes two tiles because
  // it has two places in a line, which makes one full row. The grid that opens starts closed, so
  // its `hiddenText` repeats the `ctaText`, “Show”, and `expandedText` is the word for the open
  // state.
  return {
    title: 'Pictures',
    attributes: screen,
    blocks: [
      example('A banner that opens a page', banner(swatches, 'Our cloth', openPage('cloth', 'Our cloth'))),
      example(
        'A banner that takes its height from the loaded picture',
        block('banner', { image: swatches.url }),
      ),
      example(
        'A banner of a width of its own',
        block('banner', {
          image: swatches.url,
          thumbnail_meta: swatches.meta,
          forceSize: true,
          dimensions: { width: 200 },
        }),
      ),
      example('A grid with gaps', block('grid', { itemsPerLine: 3, enableGap: true }, shirts)),
      example(
        'A grid without gaps, with captions',
        block('grid', { itemsPerLine: 2 }, captioned.slice(0, 2)),
      ),
      example(
        'A grid with a title and a button',
        block(
          'grid',
          {
            itemsPerLine: 3,
            showTitle: true,
            title: 'Shirts',
            showViewMoreButton: true,
            ctaText: 'View all',
            accessButtonColor: palette.clay,
            plovistaAction: openPage('size-guide', 'Size guide'),
          },
          shirts,
        ),
      ),
      example(
        'A grid that opens when it is tapped',
        block(
          'grid',
          {
            itemsPerLine: 3,
            showTitle: true,
            title: 'Three more',
            showViewMoreButton: true,
            ctaText: 'Show',
            expandable: true,
            expanded: false,
            expandedText: 'Hide',
            hiddenText: 'Show',
          },
          shirts,
        ),
      ),
      example('A strip', block('imagescroller', {}, strip)),
      example(
        'A higher strip, with a title and gaps',
        block(
          'imagescroller',
          { customBlockHeight: 220, enableGap: true, showTitle: true, title: 'Around the shop' },
          strip,
        ),
      ),
      example('A slider', block('slider', {}, scenes)),
      example(
        'A slider of pages, four seconds each',
        block(
          'slider',
          { renderComponent: 'SwiperFlatlist', auto_swipe_delay: '4', activeDotColor: palette.brass },
          scenes,
        ),
      ),
      example(
        'A slider without dots, 160 high',
        block('slider', { hidePagination: true, customImageHeight: '160' }, scenes),
      ),
      example(
        'A picture that came with the app',
        block('remoteImage', {
          name: 'LOGIN_LOGO',
          resizeMode: 'contain',
          style: { width: '100%', height: 90 },
        }),
      ),
      example(
        'The same, with a surprise at every third tap',
        block('remoteTouchableImage', {
          name: 'APP_TITLE_IMAGE',
          resizeMode: 'contain',
          style: { width: '100%', height: 90 },
          conditionalClick: true,
          conditionalClickCount: 3,
          conditionalClickAction: { action: 'SHOW_MESSAGE', params: { title: 'Three taps make a stitch' } },
        }),
      ),
      note('No picture waits for another: each takes its room before it has loaded.', { paddingTop: 16 }),
      space(24),
    ],
  };
};
