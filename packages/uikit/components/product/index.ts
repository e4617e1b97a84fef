/** The parts of a product's page. */
export { ActionButtons } from './ActionButtons';
export { CustomizeButtons } from './CustomizeButtons';
export { ProductData } from './ProductData';
export { ProductImage } from './ProductImage';
export { ProductInfo } from './ProductInfo';
export * from './parts';
export { ZoomableSwiper } from './ZoomableSwiper';
