/** What stands on a product's page below its name. */
export { ProductVariationBlock } from '../options/ProductVariationBlock';
export { ProductVariations } from '../options/ProductVariations';
export { CounterBlock } from './CounterBlock';
export { DatePicker } from './DatePicker';
export { ExpandableTextBlock } from './ExpandableTextBlock';
export { ExtraPaymentInfo } from './ExtraPaymentInfo';
export { LinkCloud } from './LinkCloud';
export { PinCheck } from './PinCheck';
export { ProductReview } from './ProductReview';
export { ShopifyReview } from './ShopifyReview';
