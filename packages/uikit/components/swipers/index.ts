export { AnySwiper } from './AnySwiper';
export { ImageSwiper } from './ImageSwiper';
