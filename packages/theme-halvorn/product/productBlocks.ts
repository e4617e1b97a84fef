import type { BlockTable } from '@plovista/core/types';
import { ProductFooter } from './buyBar/ProductFooter';
import { RtwSelectSize } from './buyBar/RtwSelectSize';
import { ProductColorVariants } from './colours/ProductColorVariants';
import { VariantColors } from './colours/VariantColors';
import { ProductMetaData } from './details/ProductMetaData';
import { ProductVariation } from './giftCard/Denominations';
import { HowItWorks } from './giftCard/HowItWorks';
import { SendAsGift } from './giftCard/SendAsGift';
import { HvnProductImages } from './media/HvnProductImages';
import { ProductSwipeArrows } from './media/ProductSwipeArrows';
import { ZoomImageViewer } from './media/ZoomImageViewer';
import { CustomPairWith } from './pairWith/CustomPairWith';
import { QualityCard } from './pairWith/QualityCard';
import { SomeOfItsParts } from './pairWith/SomeOfItsParts';
import { StylistBanner } from './StylistBanner';
import { ProductSummary } from './summary/ProductSummary';
import { ProductDescription } from './title/ProductDescription';

/** The parts of a product’s page. */
export const productBlocks: BlockTable = {
  'plovista/hvn-product-images': () => HvnProductImages,
  'shopify/zoomable-image': () => ZoomImageViewer,
  'halvorn/pdp-swiper-tool-tip-with-button': () => ProductSwipeArrows,
  'halvorn/product-description': () => ProductDescription,
  'halvorn/product-color-variants': () => ProductColorVariants,
  'plovista/hvn-variant-colors': () => VariantColors,
  'halvorn/product-meta-data': () => ProductMetaData,
  'halvorn/stylist-banner': () => StylistBanner,
  'halvorn/custom-pair-with': () => CustomPairWith,
  'halvorn/some-of-its-parts': () => SomeOfItsParts,
  'plovista/hvn-product-quality-card': () => QualityCard,
  'halvorn/send-as-gift': () => SendAsGift,
  'plovista/hvn-product-new-customize': () => ProductSummary,
  'plovista/hvn-product-variation': () => ProductVariation,
  'halvorn/gift-card-how-it-works': () => HowItWorks,
  'halvorn/rtw-select-size': () => RtwSelectSize,
  'plovista/hvn-product-footer': () => ProductFooter,
};
