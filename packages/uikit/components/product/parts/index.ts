/** What stands on a product's page below its name. */
export { PinCheck } from '@plovista/core-theme/delivery/PinCheck';
export { ExpandableTextBlock } from '@plovista/ui/content/ExpandableTextBlock';
export { ProductVariationBlock } from '../options/ProductVariationBlock';
export { ProductVariations } from '../options/ProductVariations';
export { CounterBlock } from './CounterBlock';
export { DatePicker } from './DatePicker';
export { ExtraPaymentInfo } from './ExtraPaymentInfo';
export { LinkCloud } from './LinkCloud';
export { ProductReview } from './ProductReview';
export { ShopifyReview } from './ShopifyReview';
