/*
 * Builds a product's page and a bare page for looking closely at pictures, to which the product's
 * images lead. The product's title, options and prices are templates: strings put together here
 * that read `blockData` for the product and `pageState` for the variant on show. Other details,
 * such as the rating, the saving and the stock phrase, are fixed samples and do not follow the
 * product. Further options and buttons come last, with values of their own.
 */
import { block, openPage, productData, screen, space } from '../../../build';
import type { Page } from '../../../page';
import { example } from '../../showcase/example';
import { kitBlock } from './kitBlock';

/**
 * A path and not a value: it is pasted into the templates below, so they all read the same variant
 * and a change of place is made once.
 */
const variant = 'pageState.variant.node';
/**
 * Takes the name of a price field and returns a template, not an amount. `money('price')` gives
 * `{{ pageState.variant.node.price ? currencyHelper(pageState.variant.node.price.amount,
 * pageState.variant.node.price.currencyCode) : "" }}`. The test comes first because a variant may
 * have no `compareAtPrice`: the result is then an empty text, and `amount` is not read from
 * nothing.
 */
const money = (price: string) =>
  `{{ ${variant}.${price} ? currencyHelper(${variant}.${price}.amount, ${variant}.${price}.currencyCode) : "" }}`;
/**
 * Accompanies the actions of the images and of the payment line. For the images, `params` is
 * written after the spread of `openPage`, so the list of pictures takes the place of whatever
 * parameters that call returned.
 */
const ___excludeParsing = ['plovistaAction'];

/**
 * Id and name are the same text, so names within one option must differ. The sleeves are made this
 * way from 15 numbers, 58 + 0 to 58 + 14, that is '58 cm' to '72 cm'; three of them are listed as
 * available, under the key 'Sleeve' that matches the block's `variationKey`.
 */
const named = (...names: string[]) => names.map((variationName) => ({ id: variationName, variationName }));
/** An option of the page's product, by its position. It begins with the value of the variant that the page shows. */
function option(position: number) {
  // Positions count from 0, so `option(1)` reads `blockData.node.options[1]`, the second option.
  const place = `blockData.node.options[${position}]`;
  // The default is found by the same position in the variant's `selectedOptions`, so it fits only
  // while both lists have the same order. The values are mapped inside the template, to the same
  // shape that `named` makes for fixed ones.
  return kitBlock('ProductVariationBlock', {
    blockTitle: `{{${place}.name}}`,
    variationKey: `{{${place}.name}}`,
    variations: `{{ ${place}.values.map((value) => ({ id: value, variationName: value })) }}`,
    availableOptions: '{{pageState.availableOptions}}',
    defaultOptionValue: `{{${variant}.selectedOptions[${position}].value}}`,
  });
}

/**
 * Shared by three sets of buttons, so that their labels agree. The sold-out one adds `in_stock` as
 * the text 'false', not as a boolean.
 */
const buttons = { buyNowText: 'Buy Now', addCartText: 'Add to Cart' };

/** A product's page that is made of the older kit's parts. */
export const kitProductPage: Page = ({ picture }) => ({
  title: 'A product',
  dataSource: productData('oatmeal-knitted-cotton-polo'),
  attributes: { ...screen, backgroundColor: '#FFFFFF' },
  blocks: [
    block('shopify-variation-listner', {}),
    kitBlock('ProductImage', {
      imageList: '{{blockData}}',
      title: '{{blockData.node.title}}',
      uri: '{{blockData.node.onlineStoreUrl}}',
      noTopBar: true,
      displayWishlist: true,
      centerPagination: 1,
      plovistaAction: {
        ...openPage('gallery-kit-zoom'),
        params: { imageList: (['polo', 'jacket', 'shirt'] as const).map((name) => picture(name).url) },
      },
      ___excludeParsing,
    }),
    kitBlock('ProductData', {
      title: '{{blockData.node.title}}',
      salePrice: money('price'),
      regularPrice: money('compareAtPrice'),
      onSale: `{{ Boolean(${variant}.compareAtPrice) }}`,
      salePercentage: '20% OFF',
      saved_amount: '₹ 500',
      stockPhrase: 'Only a few left',
      brandName: 'Halvorn',
      vendorName: 'Halvorn Mills',
      average_rating: '4.6',
      tax_included_text: 'All taxes included',
    }),
    kitBlock('ExtraPaymentInfo', {
      text: 'or three payments with',
      imageSrc: picture('tools').url,
      extraText: 'Without interest',
      plovistaAction: { action: 'SHOW_MESSAGE', params: { title: 'Ask us in the shop' } },
      ___excludeParsing,
    }),
    option(0),
    option(1),
    kitBlock('CounterBlock', { max_value: 5 }),
    kitBlock('ActionButtons', buttons),
    kitBlock('ShopifyReview', {
      title: 'Reviews',
      average_rating: '3.1',
      count: 12,
      buttonTitle: 'Write one',
    }),
    kitBlock('ProductReview', {
      productId: '{{blockData.node.id}}',
      productReview: [
        { avatar: picture('polo').url, name: 'Asha', rating: '4.5', review: 'Soft, and it keeps its shape.' },
      ],
    }),
    kitBlock('ProductInfo', {
      blockTitle: 'Before you order',
      pinCheck: true,
      datePicker: true,
      linkCloud: [{ category: 'Knitwear' }, { category: 'Cotton' }],
      paymentOptions: [{ option: 'By card' }, { option: 'At the door' }],
    }),
    kitBlock('ExpandableTextBlock', {
      blockTitle: 'Care',
      content: 'Wash it <b>cold</b>, and dry it flat.',
      expandable: 1,
    }),
    example(
      'Other options',
      kitBlock('ProductVariationBlock', {
        blockTitle: 'Lining',
        variationKey: 'Lining',
        variationType: 'color',
        variations: named('White', 'Navy', 'Olive', 'Maroon'),
        defaultOptionValue: 'White',
      }),
      kitBlock('ProductVariationBlock', {
        blockTitle: 'Cloth',
        variationKey: 'Cloth',
        variationType: 'image',
        variations: (['shirt', 'jacket'] as const).map((id) => ({
          id,
          variationName: id,
          imageUrl: picture(id).url,
        })),
      }),
      kitBlock('ProductVariationBlock', {
        blockTitle: 'Finish',
        variationKey: 'Finish',
        variationType: 'largeText',
        variations: named(
          'Washed once, as it comes from the mill',
          'Washed twice, with enzymes, so that it is soft',
        ),
      }),
      kitBlock('ProductVariationBlock', {
        blockTitle: 'Sleeve',
        variationKey: 'Sleeve',
        variations: named(...Array.from({ length: 15 }, (_, index) => `${58 + index} cm`)),
        availableOptions: { Sleeve: ['60 cm', '61 cm', '62 cm'] },
      }),
    ),
    example(
      'Bought by the older way',
      kitBlock('CustomizeButtons', { ...buttons, showInReverseOrder: true }),
    ),
    example('Sold out', kitBlock('ActionButtons', { ...buttons, in_stock: 'false' })),
    space(24),
  ],
});

/** Where the pictures are looked at closely. */
export const kitZoom: Page = () => ({
  title: '',
  attributes: { ...screen, headerShown: false, renderType: 'normal' },
  blocks: [kitBlock('ZoomableSwiper')],
});
