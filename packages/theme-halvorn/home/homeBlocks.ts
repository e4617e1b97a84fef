import type { BlockTable } from '@plovista/core/types';
import { AutoImageScroller } from './AutoImageScroller';
import { BannerWithTitle } from './BannerWithTitle';
import { DetailsGrid } from './DetailsGrid';
import { ImageSliderWithText } from './ImageSliderWithText';
import { Offers } from './Offers';
import { StickyBannerTitle } from './StickyBannerTitle';
import { VideoWithButtons } from './VideoWithButtons';

/** What editors put between the products of the home page. Some of it stands on the pages of products, too. */
export const homeBlocks: BlockTable = {
  'halvorn/offers': () => Offers,
  'halvorn/video-with-buttons': () => VideoWithButtons,
  'halvorn/banner-with-title': () => BannerWithTitle,
  'halvorn/image-slider-with-text': () => ImageSliderWithText,
  'halvorn/auto-image-scroller': () => AutoImageScroller,
  'halvorn/details-grid': () => DetailsGrid,
  'halvorn/sticky-banner-title': () => StickyBannerTitle,
};
