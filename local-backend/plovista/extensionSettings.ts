import type { ExtensionSettings } from '@plovista/core/plugins/extensionSettings';
import { shop } from '@plovista/platform/shop';
import { openCollection, openPage } from '../../shop/actions';
import { image } from '../../shop/media';
import { daysFrom, moment } from '../shopify/time';

/** What the demo shop says to the extensions that put blocks into pages, by their ids. */
export const extensionSettings = {
  // In the tab "Shop", whose lines are short enough to leave room for it.
  'home-float-button': {
    pages: [{ value: 'tab-menu' }],
    // Above the tabs, also of phones that leave room below them.
    verticalMargin: 100,
    image: image('speech-button', 180, 180),
    plovistaAction: openPage('Z29QRa3Sx6', 'Talk to a stylist'),
  },
  // The home page has its own line of news already.
  'sticky-slider': {
    pages: [{ value: 'catalogue' }],
    sliderType: 'stickyHeader',
    contentKey: 'autumn-fittings',
    sliderList: [
      {
        id: 'alterations',
        thumbnailImage: image('tools', 75, 75),
        sliderTitle: 'We take in and let out for free, as long as you wear it',
        buttonText: 'HOW',
        plovistaAction: openPage('alterationsexchangesrefunds', 'Alterations'),
      },
      {
        id: 'cloth',
        thumbnailImage: image('swatches', 75, 75),
        sliderTitle: 'Six mills have sent their winter cloth',
        buttonText: 'SEE IT',
        plovistaAction: openPage('cloth', 'Our cloth'),
      },
    ],
  },
  // The shop's offer "15% off linen", until the backend has run for two days.
  'countdown-timer': {
    countdownTimer: moment(daysFrom(new Date(), 2)),
    productTag: 'Linen',
    offerPercentage: 15,
    appCoupon: 'LINEN15',
    dealTitle: 'The linen days',
    block_position: '5',
  },
  // The shop's offer "A wardrobe at once".
  'cart-progress-bar': {
    cartConditionAmount: '30000',
    titleMessege: '{{addValue}} more, and the whole bag costs less',
    successTitleMessege: 'A wardrobe at once: the whole bag costs less',
    progressSuccessFill: '#2F7D4F',
    progressBarFillStyle: { backgroundColor: '#231F20' },
    checkIconBackgroundStyle: { backgroundColor: '#2F7D4F' },
  },
  // `/#/demo/home` opens its page in a browser.
  'in-app-notification-modal': {
    contentKey: 'autumn-suits',
    remindCount: '2',
    image: image('suit-navy-on-sand', 800, 900),
    buttonTitle: 'See the suits',
    plovistaAction: openCollection(shop.catalogue.suits, 'Suits'),
  },
} satisfies Partial<ExtensionSettings>;
