/*
 * Builds two pages: one of notices, swipers, cards and list rows, the other of a single sheet with
 * a paragraph inside it. On the first, the same few pictures and one sample product go through
 * many blocks, with attributes added after the spread to show another state. Prices, percentages
 * and times are fixed texts, so they have to be kept in agreement by hand.
 */
import { openPage, paragraph, row, screen, space } from '../../../build';
import type { Page } from '../../../page';
import { example } from '../../showcase/example';
import { kitBlock } from './kitBlock';
import { linen } from './products';

/**
 * Spread into a block, this gives it an action together with the list that names the action's key;
 * the two belong together, so a renamed key has to change in both. Notices and rows without it
 * appear beside those that have it, which lets the two be compared.
 */
const leadsOn = { plovistaAction: openPage('jacket'), ___excludeParsing: ['plovistaAction'] };

/**
 * The prices are texts, and the '-28%' further down is not worked out from them: 1,000 off 3,490
 * is 28.65 %, written without its fraction. Whoever changes a price has to change that text as
 * well. The line of the bag uses this object as it is, without a data source.
 */
const product = { title: 'Linen shirt', salePrice: '₹ 2,490', regularPrice: '₹ 3,490', in_stock: true };
/** In a list, it can be bought and saved. */
const listed = { ...product, dataSource: linen(1) };

/** The older kit's cards, rows of lists, notices and swipers. */
export const kitCards: Page = ({ picture }) => {
  const shirt = picture('shirt').url;
  // The order matters, because blocks below pick by position: `pictures[0]`, the jacket, goes to
  // the jacket's card, and `pictures[2]`, the tools, to the notification.
  const pictures = [picture('jacket').url, shirt, picture('tools').url];
  // One swiper takes objects with a caption and an action, the others the bare addresses. Ids
  // count from 1, so the jacket's picture has 1 and the tools' has 3.
  const captioned = pictures.map((uri, index) => ({
    uri,
    id: index + 1,
    title: 'From the workroom, where everything begins',
    authorName: 'Asha Rao',
    timeStamp: '2 May',
    plovistaAction: openPage('jacket', 'The jacket'),
  }));
  // Attributes written after a spread win. The last product row sets `in_stock: false` after
  // `...listed`, which replaces the `true` that came from `product`; put before the spread, it
  // would be lost.
  return {
    title: 'Cards and swipers',
    attributes: { ...screen, backgroundColor: '#FFFFFF' },
    blocks: [
      kitBlock('TextNotice', { message: 'Closed on Monday', status: 'warning' }),
      kitBlock('TextNotice', {
        message: 'Free shipping on everything you order today, to wherever in the country you are',
        ...leadsOn,
      }),
      kitBlock('NoticeBanner', { message: 'Your jacket is ready', status: 'success' }),
      kitBlock('NoticeBanner', {
        message: 'We could not take the payment for your last order',
        status: 'danger',
        actionButton: 'Pay',
        ...leadsOn,
      }),
      example(
        'Swipers',
        kitBlock('AnySwiper', { imageList: captioned, title: true, resizeMode: 'cover' }),
        space(12),
        kitBlock('ImageSwiper', { imageList: pictures, showsButtons: true, showLoadingIndicator: true }),
        space(12),
        kitBlock('NewSwiper', { imageList: pictures, index: 3, centerPagination: true }),
      ),
      example(
        'Cards',
        kitBlock('Card', {
          type: 'type-2',
          status: 'success',
          featureImg: pictures[0],
          titleMeta: 'new',
          title: 'Navy hopsack jacket',
          excerpt: 'Size 40, regular',
          message: { title: 'Ready for your last fitting on Thursday at six', status: 'success' },
          ...leadsOn,
        }),
        kitBlock('Card', { type: 'review', featureImg: shirt, title: 'Fits like a glove', excerpt: '4.5' }),
        kitBlock('Sections'),
      ),
      example(
        'Lines of a bag',
        kitBlock('CartCard', {
          ...product,
          featureImg: shirt,
          variation: 'Sage / M',
          aditionalInfo: 'Every month',
          onSale: true,
          specialText: 'Only two left',
        }),
      ),
      example(
        'Lists',
        kitBlock('PlainRows'),
        kitBlock('NotificationWidget', {
          title: 'Your jacket is ready',
          message: 'Come by any time until eight, and try it on.',
          timeStamp: 'Two hours ago',
          imgUri: pictures[2],
          ...leadsOn,
        }),
        kitBlock('ProductListBlock', {
          ...listed,
          uri: shirt,
          onSale: true,
          salePercentage: '-28%',
          short_description: 'Woven in Ireland, cut and sewn in our own workroom',
          attribute: [{ label: 'Linen' }, { label: 'Slim' }],
          groceryMode: true,
          ...leadsOn,
        }),
        kitBlock('ProductListBlock', { ...listed, uri: shirt, groceryMode: false, wishList: true }),
        kitBlock('ProductListBlock', { ...listed, uri: shirt, in_stock: false, groceryMode: false }),
        row({}, ...pictures.map((uri) => kitBlock('GridItem', { uri, text: 'By hand', enableGap: true }))),
        kitBlock('Accordion', { title: 'Care', data: 'Wash <b>cold</b>, hang it up wet', type: 'html' }),
        kitBlock('DropDown', { data: [{ option: 'Linen' }, { option: 'Wool' }] }),
      ),
      space(24),
    ],
  };
};

/** A sheet that is open as its page appears. */
export const kitSheet: Page = () => ({
  title: 'A sheet',
  attributes: { ...screen, backgroundColor: '#FFFFFF' },
  blocks: [
    kitBlock('BottomSheet', { title: 'Care', subTitle: 'Of linen' }, [
      paragraph('Wash it cold, hang it up wet, and iron it while it is still a little damp.'),
    ]),
  ],
});
