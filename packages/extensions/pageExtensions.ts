import type { PluginRecord } from '@plovista/core/types';
import { CartProgressBar } from './cart-progress-bar/CartProgressBar';
import { DealCountdown } from './countdown-timer/DealCountdown';
import { HomeFloatButton } from './home-float-button/HomeFloatButton';
import { NoticeModal } from './in-app-notification-modal/NoticeModal';
import { afterBlock, first, inHeaderIf, pageExtension } from './pageExtension';
import { PdpBundle } from './pdp-bundle/PdpBundle';
import { ReorderProductScroller } from './reorder-items/ReorderProductScroller';
import { StickySlider } from './sticky-slider/StickySlider';
import { WishlistProductScroller } from './wishlist-product-scroller/WishlistProductScroller';

/** Extensions that put one block each into pages, in the order in which they are made known. */
export const pageExtensions: PluginRecord[] = [
  pageExtension({
    id: 'home-float-button',
    block: 'plovista/home-float-button',
    view: () => HomeFloatButton,
    place: inHeaderIf('button_position', 'topLeft', 'topRight'),
    namespace: 'extension-home-float-button',
  }),
  pageExtension({
    id: 'countdown-timer',
    block: 'extension-countdown-timer/countdown-timer',
    clientId: 'extension-countdown-timer/countdown-timer',
    view: () => DealCountdown,
    page: 'productDetail',
    place: afterBlock(4),
  }),
  pageExtension({
    id: 'sticky-slider',
    block: 'plovista/sticky-slider',
    view: () => StickySlider,
    place: inHeaderIf('sliderType', 'stickyHeader'),
    namespace: 'extension-sticky-slider',
  }),
  pageExtension({
    id: 'wishlist-product-scroller',
    block: 'plovista/wishlist-product-scroller',
    clientId: 'plovista/wishlist-product-scroller',
    view: () => WishlistProductScroller,
    page: 'cartPageCheckout',
    place: afterBlock(4),
    hiddenBy: 'hide_block_on_cart',
    namespace: 'countdown-timer',
  }),
  pageExtension({
    id: 'reorder-items',
    block: 'plovista/reorder-product-scroller',
    clientId: 'plovista/reorder-product-scroller',
    view: () => ReorderProductScroller,
    page: 'cartPageCheckout',
    place: afterBlock(4),
    hiddenBy: 'hide_block_on_cart',
  }),
  pageExtension({
    id: 'cart-progress-bar',
    block: 'plovista/cart-progress-bar',
    view: () => CartProgressBar,
    page: 'cartPageCheckout',
    place: afterBlock(0),
  }),
  pageExtension({
    id: 'in-app-notification-modal',
    block: 'plovista/in-app-notification-modal',
    view: () => NoticeModal,
    page: 'home',
    place: first,
  }),
  pageExtension({
    id: 'pdp-bundle',
    block: 'extension-pdp-bundle/pdp-bundle',
    clientId: 'extension-pdp-bundle/pdp-bundle',
    view: () => PdpBundle,
    page: 'productDetail',
    place: afterBlock(9),
  }),
];
