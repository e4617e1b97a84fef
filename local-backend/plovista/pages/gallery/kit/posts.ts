/*
 * Builds two pages: a list of articles in several designs, and one article with its header and
 * body. The first links to the second by its page id, but they share no article: the list has its
 * own samples, and the body comes from an HTML text further down.
 */
import { link, openPage, row, screen, space } from '../../../build';
import type { Page } from '../../../page';
import { example } from '../../showcase/example';
import { kitBlock } from './kitBlock';

/**
 * Shared by both pages, so a change to it shows on each.
 */
const white = { ...screen, backgroundColor: '#FFFFFF' };

/** The older kit's articles, in each of the designs for lists of them. */
export const kitPosts: Page = ({ picture }) => {
  const tools = picture('tools').url;
  // The same two entries go to both list designs, so the designs can be compared. The second has
  // neither `featureImg` nor `titleMeta`, which shows an article without a picture; giving it one
  // would take that case off the page.
  const data = [
    {
      titleMeta: 'Workroom',
      title: 'What a tailor’s chalk knows',
      excerpt: 'Nothing is drawn that will not be cut, and nothing is cut that was not drawn twice.',
      featureImg: tools,
      authorName: 'Asha Rao',
    },
    { title: 'Without a picture', excerpt: 'Its first letter does as well.', authorName: 'Ada Menon' },
  ];
  // Besides the articles, the tools' picture also serves the tiles and one feature card. That card
  // has a picture with a size where its neighbour has an icon's name.
  return {
    title: 'Articles',
    attributes: white,
    blocks: [
      link('An article', openPage('gallery-kit-post')),
      kitBlock('ScrollBlock', { title: 'New', accessButton: 'All of them', data }),
      kitBlock('ListBlock', { title: 'Below each other', type: 'type-1', reverse: true, data }),
      example('Tiles', kitBlock('Tiles', { picture: tools })),
      example('A sample', kitBlock('CarouselBlock')),
      example(
        'What the shop offers',
        row(
          { justify: 'center' },
          kitBlock('FeatureCard', {
            title: 'Fittings',
            subTitle: 'As many as it takes',
            iconName: 'scissors',
          }),
          kitBlock('FeatureCard', { title: 'Repairs', subTitle: 'For life', imgSrc: tools, imgSize: 40 }),
        ),
      ),
      space(24),
    ],
  };
};

/**
 * Brings its own style, with margins and font, in the same text as the paragraphs. It is handed
 * over inside `content.source`, next to a `source_type` of 'html' that says what the text is.
 */
const text = `
  <style>body { margin: 0; padding: 16px; font: 17px/1.6 Georgia, serif; color: #1C2130 }</style>
  <p>Brush wool after wearing it, and give it a day off. Wash shirts at thirty degrees, buttons closed.</p>
  <p>Linen wants to be ironed damp, or not at all.</p>`;

/** One of them. */
export const kitPost: Page = ({ picture }) => ({
  title: 'An article',
  attributes: white,
  blocks: [
    kitBlock('PostHeader', {
      featureImg: picture('atelier').url,
      title: 'Clothes last longer than instructions',
      category: 'Care',
      timeStamp: '2 May',
      authorImg: picture('tools', { width: 80, height: 80 }).url,
      authorName: 'Asha Rao',
    }),
    kitBlock('PostDetail', {
      data: {
        title: 'How to look after them',
        category: 'Care',
        image: picture('wardrobe').url,
        author: 'Asha Rao',
        author_image: picture('tools', { width: 84, height: 84 }).url,
        content: { source: { source_type: 'html', html: text } },
      },
    }),
  ],
});
