/** Whole pages. Some are only the look of one, with a sample in it. */
export { Account } from './account/Account';
export { GroceryCart } from './cart/GroceryCart';
export { WooCommerceCart } from './cart/WooCommerceCart';
export { ForgotPassword } from './login/ForgotPassword';
export { Login } from './login/Login';
export { OtpLogin } from './login/OtpLogin';
export { SignUp } from './login/SignUp';
export { OrderDetail } from './orders/OrderDetail';
export { OrderDetailHeader } from './orders/OrderDetailHeader';
export { ProductDetail } from './product/ProductDetail';
export { ProductImage } from './product/ProductImage';
export * from './start';
export { InitialScreen } from './start/InitialScreen';
export { NewSwiper } from './swipers/NewSwiper';
export { ZoomableImage } from './swipers/ZoomableImage';
