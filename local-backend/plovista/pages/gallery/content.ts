/*
 * Shows sample blocks on two white pages, one for texts, pictures and lines, the other for cards
 * of several types. The samples share one action, which opens the jacket page, and one piece of
 * HTML, so a change to either shows in several blocks at once. Prices, sizes and ratings are plain
 * strings written in place, not read from the shop.
 */
import { block, demoBlock, openPage, row, screen, space } from '../../build';
import type { Page } from '../../page';
import { example } from '../showcase/example';

/**
 * Bears the name of the attribute that blocks take, so it can be passed in shorthand.
 */
const plovistaAction = openPage('jacket');
/**
 * Holds bold text, a link and a list, to show how a block treats different tags. The same string
 * goes to a rich text, both text blocks, the `html` block and the last card. The rich text and the
 * card are given plain text elsewhere, so they need `html: true` and `htmlExcerpt: true` beside
 * it.
 */
const html =
  'Cut from <b>eight-ounce linen</b>, with room to breathe. <a href="https://halvorn.example">Care</a> is easy:<ul><li>Wash cold</li><li>Hang it up wet</li></ul>';

/** Texts, pictures and lines. */
export const content: Page = ({ picture }) => ({
  title: 'Content',
  attributes: { ...screen, backgroundColor: '#FFFFFF' },
  blocks: [
    block('text-notice', { message: 'Closed on Monday' }),
    block('text-notice', {
      message: 'Free shipping on everything you order today, to wherever in the country you are',
      color: '#27445D',
    }),
    demoBlock('gallery-search-bar'),
    block('page-head', { title: 'Linen shirts', subTitle: '24 pieces' }),
    block('page-head', {
      title: 'Linen shirts',
      subTitle: '24 pieces',
      description: 'Woven in Ireland, cut and sewn in our own workroom',
      layoutSelector: false,
    }),
    block('divider', { gap: 8 }),
    example(
      'Texts',
      block('text', { content: 'A large text', size: 'xl' }),
      block('text', {
        content: 'A text that is cut after its first line, however much there is left to tell of the matter',
        numberOfLines: 1,
        fontColor: '#4F4F4F',
      }),
      block('spacer', { height: 12 }),
      block('rich-text', { text: 'A text that leads to the jacket', plovistaAction }),
      block('rich-text', { text: html, html: true, tagStyles: { b: { color: '#9B4A2F' } } }),
    ),
    block('text-block', { blockTitle: 'About the cloth', content: html }),
    block('expandable-text-block', { blockTitle: 'Folded away', content: html, expandable: true }),
    block('html', { content: html }),
    example(
      'Pictures',
      row(
        { justify: 'space-evenly' },
        block('image', { uri: picture('shirt').url, plovistaAction }),
        block('image', { uri: picture('jacket').url, width: '140', height: '140', resizeMode: 'contain' }),
      ),
      block('spacer', { height: 12 }),
      block('image', { uri: picture('tools').url, aspectRatio: '1.5', resizeMode: 'cover' }),
    ),
    example('What loads', block('skeleton-placeholder', {})),
    block('social-link-bar', {}),
    space(24),
  ],
});

/**
 * `attributes` is spread last, so a card can replace the title, as the reviews do, while the
 * shared action stays unless another is given.
 */
const card = (attributes: object) =>
  block('card', { title: 'Navy hopsack jacket', plovistaAction, ...attributes });

/**
 * Goes to the 'type-1' card alone.
 */
const meta = [
  { id: 1, iconName: 'clock', title: '3 weeks' },
  { id: 2, iconName: 'user', title: 'Made for you' },
  { id: 3, iconName: 'feather', title: 'Wool' },
  { id: 4, iconName: 'map-pin', title: 'Mill Lane' },
];

/**
 * The same field means different things from card to card: `excerpt` is a rating such as '4.5' in
 * a review, and a price, a size, a call to read on or HTML elsewhere.
 */
export const cards: Page = ({ picture }) => {
  // Shared by the four cards that show the jacket; the post card has no picture, and the last card
  // asks for its own.
  const featureImg = picture('jacket').url;
  return {
    title: 'Cards',
    attributes: { ...screen, backgroundColor: '#FFFFFF' },
    blocks: [
      row(
        { justify: 'center' },
        ...['truck', 'scissors', 'heart'].map((iconName) =>
          block('feature-card', { iconName, iconSize: '24', title: 'By hand', subTitle: 'For you' }),
        ),
      ),
      card({
        type: 'type-1',
        featureImg,
        titleMeta: 'New',
        excerpt: '₹ 24,990',
        strikeText: '₹ 29,990',
        desc: 'Half-canvassed, with horn buttons and patch pockets, basted by hand',
        meta,
      }),
      card({
        type: 'type-2',
        featureImg,
        excerpt: 'Size 40, regular',
        extraText: 'Quantity: 1',
        extraTextTwo: '₹ 24,990',
        message: { title: 'Ready for your last fitting on Thursday at six' },
      }),
      card({ type: 'review', featureImg, title: 'Fits like a glove', excerpt: '4.5', extraText: 'Asha Rao' }),
      card({ type: 'review', featureImg, title: 'A little long in the sleeve', excerpt: '2.9' }),
      card({ type: 'type-2', title: 'how we cut', postBlock: true, reverse: true, excerpt: 'Read on' }),
      card({
        featureImg: picture('tools').url,
        title: 'From the workroom',
        excerpt: html,
        htmlExcerpt: true,
      }),
      space(24),
    ],
  };
};
